/*
 * Connects the list to one data model at a time, whose append, clear, update and remove events
 * then drive the entries. Binding looks the model up by name, drops the previous subscriptions and
 * subscribes the list's handlers. Entries already shown stay until the model raises an event,
 * because binding neither clears nor creates any.
 */
namespace Korvat.GUIEngine.Components;

/// <content>The list binds to a model, and offers that model and those nested in its own row to its entries.</content>
public sealed partial class GUIScrollList : IDataBinding, IDataContainer
{
    [Authored]
    private string _dataModelName = "";
    private IDataModel? _dataModel;
    private Dictionary<string, IDataModel> _dataModels = [];

    public void SetDataContainer(IDataContainer? container, int index) => SetDataModel(container?.GetDataModels(), index);

    public void SetDataModel(IReadOnlyDictionary<string, IDataModel>? models, int index) =>
        SetDataModel(models?.GetValueOrDefault(_dataModelName), index);

    public void SetDataModel(IDataModel? model, int index)
    {
        Unsubscribe();
        // A new dictionary leaves one handed out earlier by GetDataModels unchanged.
        _dataModels = [];
        if (model == null)
            return;
        _dataModels[_dataModelName] = model;
        foreach (var (name, nested) in model.GetDataRow(index)?.GetDataModels() ?? new Dictionary<string, IDataModel>())
            _dataModels[name] = nested;
        // Read back because a nested model with the list's own name has replaced the given one: a
        // list inside a row then shows that row's model, not the outer one.
        _dataModel = _dataModels[_dataModelName];
        _dataModel.AddAppendAction(OnAppend);
        _dataModel.AddClearAction(OnClear);
        _dataModel.AddUpdateMaskAction(OnUpdateMask);
        _dataModel.AddRemoveAction(OnRemove);
    }

    public List<string> GetDataModelNames(bool force) => [.. _dataModels.Keys];

    public IDataModel? GetDataModel(string name) => _dataModels.GetValueOrDefault(name);

    public IReadOnlyDictionary<string, IDataModel> GetDataModels() => _dataModels;

    public string GetDataModelName() => _dataModelName;

    /// <summary>
    /// Takes effect at the next SetDataModel; the current binding keeps its old key.
    /// </summary>
    public void SetDataModelName(string name) => _dataModelName = name;

    public IField? GetField() => null;

    public string GetFieldName() => "";

    public void SetFieldName(string name) { }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Otherwise a model that outlives the list would go on calling its handlers.
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        _dataModel?.RemoveAppendAction(OnAppend);
        _dataModel?.RemoveClearAction(OnClear);
        _dataModel?.RemoveUpdateMaskAction(OnUpdateMask);
        _dataModel?.RemoveRemoveAction(OnRemove);
        _dataModel = null;
    }
}
