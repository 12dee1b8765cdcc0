using Korvat.Logging;

namespace Korvat.GUIEngine.Components;

/// <summary>
/// Shows one entry for each row that is appended to its model: a copy of the template that the row's type selects, bound to that row. Only
/// the model name is set on this binding. Clear the model before filling it, because its initial row has no entry.
/// </summary>
public partial class GUIContainer : DataBinding, IGUIContainer
{
    /// <summary>Inactive children of this object; a row's type is an index into this list.</summary>
    public List<Content> EntryTemplates = [];

    /// <summary>Scales the entries up on wide windows, at most by <see cref="maxScale"/>.</summary>
    public bool NeedToScaleContent;
    public float maxScale = 1.2f;

    [Authored]
    internal bool _logMethodEvents;

    private readonly Dictionary<int, int> _instanceCounter = [];

    /// <summary>The template index of each entry.</summary>
    private readonly List<int> _entryTypes = [];
    private IDataModel? _subscribedModel;

    public GUIContainer() => OnDatamodelSet.AddListener(SubscribeEvents);

    /// <summary>How many entries share a line of a vertical list.</summary>
    public enum ItemCount
    {
        Simple = 1,
        Double = 2,
        Triple = 3,

        /// <summary>As many as fit.</summary>
        Multiple = 4,
    }

    public List<SceneObject> Entries { get; } = [];
    public IReadOnlyDictionary<int, int> EntryTypes => _entryTypes.Index().ToDictionary();
    public Dispatch<int, SceneObject> OnAppend { get; } = new();
    public Dispatch<int> OnRemove { get; } = new();
    public Dispatch BeforeClear { get; } = new();
    public Dispatch AfterClear { get; } = new();
    public Dispatch OnSizeChanged { get; } = new();
    public MaskComponent? ParentMaskComponent => SceneObject.GetInParent<MaskComponent>(includeInactive: true);

    public void SubscribeEvents(IDataModel? model)
    {
        if (model == null)
            return;
        UnsubscribeEvents();
        _subscribedModel = model;
        model.AddAppendAction(Append);
        model.AddRemoveAction(Remove);
        model.AddClearAction(Clear);
    }

    public void UnsubscribeEvents()
    {
        _subscribedModel?.RemoveAppendAction(Append);
        _subscribedModel?.RemoveRemoveAction(Remove);
        _subscribedModel?.RemoveClearAction(Clear);
        _subscribedModel = null;
    }

    public void Append(int typeIndex)
    {
        // OnDestroyed does not run for a container that was never active, so a destroyed container can still be subscribed.
        if (!this.Exists())
            return;
        using var trace = new MethodTrace(_logMethodEvents, Name);
        if (EntryTemplates.ElementAtOrDefault(typeIndex)?.rectTransform is not { } template)
        {
            Log.Error("GUIContainer typeIndex error");
            return;
        }
        var number = _instanceCounter.GetValueOrDefault(typeIndex);
        _instanceCounter[typeIndex] = number + 1;
        var entry = CreateInstance(template.SceneObject, Transform, DataContainer, Entries.Count, number);
        OnAppend.Raise(typeIndex, entry);
        entry.Transform.LocalScale *= new Vector3(ContentScale, ContentScale, 1);
        Entries.Add(entry);
        _entryTypes.Add(typeIndex);
        Place(Entries.Count - 1);
        entry.IsActive = true;
        OnSizeChanged.Raise();
    }

    /// <summary>Destroys an entry and closes the gap. An index past the last entry is ignored.</summary>
    public void Remove(int index)
    {
        if (index >= Entries.Count)
            return;
        using var trace = new MethodTrace(_logMethodEvents, Name);
        var entry = Entries[index];
        Entries.RemoveAt(index);
        _entryTypes.RemoveAt(index);
        PlaceAll();
        OnSizeChanged.Raise();
        Objects.DestroyNow(entry);
        OnRemove.Raise(index);
    }

    public void Clear()
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        BeforeClear.Raise();
        for (var i = Entries.Count - 1; i >= 0; i--)
            Objects.DestroyNow(Entries[i]);
        Entries.Clear();
        _entryTypes.Clear();
        PlaceAll();
        AfterClear.Raise();
    }

    public void UpdateMask() => ParentMaskComponent?.ForceUpdateMask();

    public SceneObject? FindEntryByType(int type) => FindEntryIndex(type) is >= 0 and var index ? Entries[index] : null;

    /// <summary>Returns the position of the first entry with this template index, or -1.</summary>
    public int FindEntryIndex(int type) => _entryTypes.IndexOf(type);

    public float CalculateMaximumScaling() => MathF.Min(maxScale, Manager.GetWidthAspectScale());

    protected override void OnAwake()
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        foreach (var template in EntryTemplates)
            template.rectTransform?.SceneObject.IsActive = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        UnsubscribeEvents();
    }

    /// <summary>An entry template.</summary>
    [Authored]
    public sealed class Content
    {
        public RectTransform? rectTransform;
        public ItemCount Type = ItemCount.Simple;
    }
}
