namespace Korvat.GUIEngine.Components;

/// <summary>
/// Base class of all views: the component on the root of a view template. The template has the name of the view's class. A subclass
/// declares its data models as public fields, which the template's binding components refer to by name.
/// </summary>
public abstract class GUIBase : BaseDataContainer
{
    /// <summary>Shows the full-screen background while this view is open.</summary>
    public bool NeedFullscreenBg;

    /// <summary>Moves the full-screen background to this view's depth, so that it covers the views behind.</summary>
    public bool NeedToPositionFullscreenBg;

    /// <summary>Shows the blurred background behind this view.</summary>
    public bool NeedFullscreenPopupBg;
    public bool NeedTopbar;
    public bool NeedBottombar;

    /// <summary>Keeps the view out of <see cref="GUIManager.OpenAllGUIs"/>, so that it never affects the shared layers.</summary>
    public bool IsOnlyComponent;

    /// <summary>Blocks input to the views behind this one.</summary>
    public bool NeedInputEater = true;

    /// <summary>A tooltip never turns on either background.</summary>
    public bool IsTooltip;

    /// <summary>The state last passed to <see cref="SetActive"/>.</summary>
    internal bool lastShowed = true;
    private readonly Dictionary<string, IDataModel> _tabDataModels = [];
    private List<string> _tabDataModelNames = [];

    /// <summary>Whether opening and closing are reported to analytics.</summary>
    public virtual bool NeedAnalytics { get; set; } = true;

    /// <summary>Whether the view appears in the blurred background of a popup that opens in front of it.</summary>
    public virtual bool IsBlurred => true;

    /// <summary>Whether opening and closing update the shared layers.</summary>
    public virtual bool NeedCheckComponents => false;

    /// <summary>Whether a screen takes a depth step of its own. Set by the GUI manager.</summary>
    public bool AlignZPos { get; set; }
    public IGUIController? Controller { get; private set; }

    public void SetController(IGUIController controller) => Controller = controller;

    public void SetActive(bool visible) => SceneObject.IsActive = lastShowed = visible;

    public bool IsActive() => SceneObject.IsActive;

    /// <summary>Called right after instantiation, before <see cref="Show"/>.</summary>
    public virtual void Init() { }

    /// <summary>Called when the view starts, in the frame after its instantiation.</summary>
    public virtual void CreateInstances() { }

    /// <summary>Returns false to refuse; the manager then destroys the view.</summary>
    public abstract Task<bool> Show();

    public abstract Task Hide();

    public virtual bool ShowInSafeArea() => true;

    /// <summary>Returns the names of the public members that hold an <see cref="ITabDataModel"/>.</summary>
    public List<string> GetTabDataModels(bool force)
    {
        if (force || _tabDataModelNames.Count == 0)
            _tabDataModelNames = CollectModels<ITabDataModel>(_tabDataModels);
        return _tabDataModelNames;
    }

    public IDataModel? GetTabDataModel(string name) => _tabDataModels.GetValueOrDefault(name);

    protected override void OnStart() => CreateInstances();
}
