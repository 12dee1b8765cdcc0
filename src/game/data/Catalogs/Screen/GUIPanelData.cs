using Stage;

namespace Talvo.Data;

/// <summary>The prefab of a view, named after the view's class or with a fixed name.</summary>
[Authored]
public class GUIPanelData : IData
{
    public AssetData GUIPanel = new();

    public static GUIPanelData? GetData(string name) =>
        AssetDataBase.Find(DataBaseType.GUIPanels, name, static (GUIPanelData data) => data.GUIPanel.Name);
}

public class GUIPanelDataBase : DataBase<GUIPanelData>;
