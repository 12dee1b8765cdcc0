namespace Korvat.GUIEngine.Components;

/// <summary>
/// Base class of binding components. It applies a field's visibility, position and rotation to its object; subclasses show the values.
/// The handlers can be called before the component is awake and while its object is inactive.
/// </summary>
public abstract class DatabindingBase<T> : GUIComponent, IDataBinding
    where T : class, IField
{
    [Authored]
    private string _dataModelName = "";

    [Authored]
    private string _fieldName = "";

    /// <summary>The model found at the last binding, or null.</summary>
    protected IDataModel? _dataModel;
    protected T? _field;
    private bool _hasListeners;

    public IDataContainer? DataContainer { get; private set; }

    /// <summary>The row index of the last binding.</summary>
    public int Index { get; private set; } = -1;

    /// <summary>Raised at the end of every binding with the model found, or null.</summary>
    public Dispatch<IDataModel?> OnDatamodelSet => field ??= new();

    public virtual string GetDataModelName() => _dataModelName;

    public virtual void SetDataModelName(string name) => _dataModelName = name;

    public virtual string GetFieldName() => _fieldName;

    public virtual void SetFieldName(string name) => _fieldName = name;

    /// <summary>Returns null while the component is unbound.</summary>
    public virtual T? GetField() => _field;

    IField? IDataBinding.GetField() => GetField();

    public virtual void SetDataContainer(IDataContainer? container, int index)
    {
        DataContainer = container;
        if (container != null)
            SetDataModel(container.GetDataModels(), index);
    }

    protected virtual void AddListeners()
    {
        RemoveListeners();
        _field!.OnChange.AddListener(OnDataChange);
        _field.OnLocalPositionChange.AddListener(OnLocalPositionChange);
        _field.OnLocalRotationChange.AddListener(OnLocalRotationChange);
        _field.OnVisibleChange.AddListener(OnVisibleChange);
        _field.OnSetCustomValue.AddListener(OnSetCustomValue);
        _hasListeners = true;
    }

    /// <summary>Returns false if there were none.</summary>
    protected virtual bool RemoveListeners()
    {
        if (!_hasListeners)
            return false;
        _field!.OnChange.RemoveListener(OnDataChange);
        _field.OnLocalPositionChange.RemoveListener(OnLocalPositionChange);
        _field.OnLocalRotationChange.RemoveListener(OnLocalRotationChange);
        _field.OnVisibleChange.RemoveListener(OnVisibleChange);
        _field.OnSetCustomValue.RemoveListener(OnSetCustomValue);
        _hasListeners = false;
        return true;
    }

    /// <summary>Called on binding and on every write. The values are null if the field was never written.</summary>
    protected virtual void OnDataChange(object?[]? values) { }

    protected virtual void OnVisibleChange(bool visible) => SceneObject.IsActive = visible;

    protected virtual void OnLocalPositionChange(float[] position)
    {
        if (position is [var x, var y, var z, ..])
            Transform.LocalPosition = new(x, y, z);
    }

    protected virtual void OnLocalRotationChange(float[] rotation)
    {
        if (rotation.Length >= 4)
            Transform.LocalRotation = new(rotation[0], rotation[1], rotation[2], rotation[3]);
        else if (rotation is [var x, var y, var z])
            Transform.LocalEulerAngles = new(x, y, z);
    }

    protected virtual void OnSetCustomValue(object? value) { }

    protected override void OnDestroyed() => Unbind();

    /// <summary>If the model is not among these, the component stays bound to its current field.</summary>
    private void SetDataModel(IReadOnlyDictionary<string, IDataModel> models, int index)
    {
        Index = index;
        var model = models.GetValueOrDefault(_dataModelName);
        if (model != null)
            Bind(model.GetFieldByName<T>(_fieldName, index));
        _dataModel = model;
        OnDatamodelSet.Raise(model);
    }

    private void Bind(T? field)
    {
        Unbind();
        _field = field;
        if (field == null)
            return;
        OnDataChange(field.Get());
        AddListeners();
        field.SceneObject = SceneObject;
    }

    private void Unbind()
    {
        RemoveListeners();
        if (_field?.SceneObject == SceneObject)
            _field.SceneObject = null;
    }
}
