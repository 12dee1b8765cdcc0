namespace Korvat.GUIEngine.Components;

/// <summary>
/// Offers the models in its public members, and on awakening binds all binding components below it to row 0. That happens before those
/// components are awake themselves.
/// </summary>
public class BaseDataContainer : GUIComponent, IDataContainer
{
    private readonly Dictionary<string, IDataModel> _dataModels = [];
    private List<string> _dataModelNames = [];

    public List<string> GetDataModelNames(bool force)
    {
        if (force || _dataModelNames.Count == 0)
            _dataModelNames = CollectModels<IDataModel>(_dataModels);
        return _dataModelNames;
    }

    public IDataModel? GetDataModel(string name) => _dataModels.GetValueOrDefault(name);

    public IReadOnlyDictionary<string, IDataModel> GetDataModels() => _dataModels;

    protected override void OnAwake()
    {
        GetDataModelNames(force: false);
        BindAll(SceneObject, this, 0);
    }

    /// <summary>Adds the public members that hold a <typeparamref name="T"/> to a map, and returns their names.</summary>
    private protected List<string> CollectModels<T>(Dictionary<string, IDataModel> models)
        where T : IDataModel
    {
        List<string> names = [];
        foreach (var (name, member) in PublicMembers.Of(GetType()))
        {
            if (member.FieldType.IsValueType || member.GetValue(this) is not T model)
                continue;
            models[name] = model;
            names.Add(name);
        }
        return names;
    }
}
