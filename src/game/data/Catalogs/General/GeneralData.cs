using Stage;

namespace Talvo.Data.General;

/// <summary>Settings of all runs.</summary>
[Authored]
public class GeneralData : IData
{
    /// <summary>Seconds.</summary>
    public float ReviveProtectionTime = 4;

    /// <summary>Always play the agent's long entrance.</summary>
    public bool OnlyLongIntros;
    public bool EnableEndlessBossFight;

    public static GeneralData GetData() => AssetDataBase.All<GeneralData>(DataBaseType.General)[0];
}

public class GeneralDataBase : DataBase<GeneralData>;
