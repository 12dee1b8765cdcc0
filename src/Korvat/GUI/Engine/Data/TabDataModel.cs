namespace Korvat.GUIEngine;

/// <summary>Marks a model as that of a tab.</summary>
public interface ITabDataModel : IDataModel;

public class TabDataModel<T> : DataModel<T>, ITabDataModel
    where T : DataRow, new();
