using Stage;

namespace Talvo.Data.General;

/// <summary>Settings shared by all runs.</summary>
[Authored]
public class GeneralData : IData
{
    /// <summary>In seconds.</summary>
    public float ReviveProtectionTime = 4;

    /// <summary>Always plays the agent's long intro.</summary>
    public bool OnlyLongIntros;
    public bool EnableEndlessBossFight;

    public static GeneralData GetData() => AssetDataBase.All<GeneralData>(DataBaseType.General)[0];
}

public class GeneralDataBase : DataBase<GeneralData>;
