using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIStoreCurrencies : GUITab
{
    /// <summary>One row per section; its type is a <see cref="StoreCurrenciesContentType"/>.</summary>
    public DataModel<DataRow> ContentFields = new();
    public GUIScrollListNew ScrollList = null!;
}

public enum StoreCurrenciesContentType
{
    None = -1,
    SoftCurrencies,
    HardCurrencies,
}
