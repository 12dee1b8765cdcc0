namespace Korvat.GUIEngine.Components;

/// <summary>
/// Base class of the components that fit their object to the window, when they are enabled and whenever the window is resized.
/// </summary>
public abstract class GUILayoutComponent : GUIComponent
{
    private GUIManager? _subscribedManager;

    /// <summary>Not called while no GUI manager is bound.</summary>
    public abstract void OnGUILayoutChanged();

    protected override void OnEnabled()
    {
        _subscribedManager = Manager;
        if (_subscribedManager == null)
            return;
        _subscribedManager.LayoutChanged.AddListener(OnGUILayoutChanged);
        OnGUILayoutChanged();
    }

    protected override void OnDisabled() => _subscribedManager?.LayoutChanged.RemoveListener(OnGUILayoutChanged);
}
