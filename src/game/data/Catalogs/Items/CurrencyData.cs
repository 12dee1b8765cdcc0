using Talvo.Definitions;

namespace Talvo.Data;

public class CurrencyData : UniqueItemData<CurrencyType>
{
    /// <summary>The icon inside of texts, by its place in their sheet; -1 for none.</summary>
    public int SmileIndex = -1;
}

public class PlayerIconCurrencyData : CurrencyData;

public class PlayerNametagCurrencyData : CurrencyData;

public class CurrencyDataBase : DataBase<CurrencyData>;

public class PlayerIconCurrencyDataBase : DataBase<CurrencyData>;

public class PlayerNametagCurrencyDataBase : DataBase<CurrencyData>;
