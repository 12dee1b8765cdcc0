using Talvo.Definitions;

namespace Talvo.Data;

public class CurrencyData : UniqueItemData<CurrencyType>
{
    /// <summary>Index of the inline text icon in the sprite sheet, or -1.</summary>
    public int SmileIndex = -1;
}

public class PlayerIconCurrencyData : CurrencyData;

public class PlayerNametagCurrencyData : CurrencyData;

public class CurrencyDataBase : DataBase<CurrencyData>;

public class PlayerIconCurrencyDataBase : DataBase<CurrencyData>;

public class PlayerNametagCurrencyDataBase : DataBase<CurrencyData>;
