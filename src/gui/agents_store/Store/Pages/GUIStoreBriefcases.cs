using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIStoreBriefcases : GUITab
{
    /// <summary>One row per section; its type is a <see cref="StoreBriefcasesContentType"/>.</summary>
    public DataModel<DataRow> ContentFields = new();
    public GUIContainer Container = null!;
}

public enum StoreBriefcasesContentType
{
    None = -1,
    BriefCases,
    FreeItems,
}
