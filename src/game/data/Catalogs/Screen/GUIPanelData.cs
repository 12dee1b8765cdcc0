using Stage;

namespace Talvo.Data;

/// <summary>The template of a view. It has the name of the view's class, or a fixed one.</summary>
[Authored]
public class GUIPanelData : IData
{
    public AssetData GUIPanel = new();

    public static GUIPanelData? GetData(string name) =>
        AssetDataBase.Find(DataBaseType.GUIPanels, name, static (GUIPanelData data) => data.GUIPanel.Name);
}

public class GUIPanelDataBase : DataBase<GUIPanelData>;
