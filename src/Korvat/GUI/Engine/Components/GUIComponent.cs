namespace Korvat.GUIEngine.Components;

/// <summary>Base class of the components on view templates.</summary>
public class GUIComponent : Script
{
    private GUIManager? _manager;

    /// <summary>Whether the component reacts to the pointer. On a view, it applies to everything inside.</summary>
    public bool IsInputEnabled { get; set; } = true;

    /// <summary>Available on objects that have a layout rectangle.</summary>
    public virtual RectTransform RectTransform => (Transform as RectTransform)!;

    /// <summary>Available while a GUI manager is bound.</summary>
    public GUIManager Manager => _manager.Exists() ? _manager : (_manager = ServiceLocator.Find<GUIManager>())!;

    /// <summary>Instantiates a list entry and binds all its binding components to one row.</summary>
    /// <param name="index">The row; -1 means the cursor.</param>
    /// <param name="nameIndex">Appended to the entry's name, unless the row is -1.</param>
    public static SceneObject CreateInstance(SceneObject template, Transform parent, IDataContainer? container, int index, int nameIndex)
    {
        var instance = Objects.Instantiate(template, parent);
        if (index != -1)
            instance.Name += nameIndex;
        BindAll(instance, container, index);
        return instance;
    }

    /// <summary>Logs the model and field names of all value bindings below this component.</summary>
    public void FindUsedKeys()
    {
        foreach (var binding in AllInChildren<DataBinding>(SceneObject))
        {
            if (binding.GetDataModelName() != "" || binding.GetFieldName() != "")
                EngineLog.Write($"Data - {binding.Name} - {binding.GetDataModelName()} - {binding.GetFieldName()}");
        }
    }

    /// <summary>Returns the components on an object and its descendants, including inactive ones.</summary>
    private protected static List<T> AllInChildren<T>(SceneObject root)
        where T : class
    {
        List<T> found = [];
        root.GetAllInChildren(found, includeInactive: true);
        return found;
    }

    private protected static void BindAll(SceneObject root, IDataContainer? container, int index)
    {
        foreach (var binding in AllInChildren<IDataBinding>(root))
            binding.SetDataContainer(container, index);
    }
}
