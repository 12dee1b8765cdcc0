using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <content>The shared layers: the full-screen background, the blurred popup background and the input eater.</content>
public sealed partial class GUIManager
{
    private Vector3 FullScreenBgStartPosition;
    private bool popupBgState;

    /// <summary>Shows the full-screen background even if no view needs it. Set it while there is no 3D scene behind the GUI.</summary>
    public bool KeepsFullScreenBg
    {
        get;
        set
        {
            field = value;
            CheckComponents();
        }
    }

    /// <summary>Raised at the end of every <see cref="CheckComponents"/>.</summary>
    public Dispatch ComponentsChecked { get; } = new();

    /// <summary>Returns the z position of the frontmost open or opening screen, or 0 if there is none.</summary>
    internal float GetFrontDepth(GUIScreen? except = null) =>
        _opening
            .OfType<GUIScreen>()
            .Concat(_openGUIs)
            .Where(screen => screen.Exists() && screen != except)
            .Min(screen => (float?)screen.Transform.Position.Z)
        ?? 0;

    /// <summary>Moves each shared layer to the topmost view that needs it, and turns off those that no view needs.</summary>
    public void CheckComponents()
    {
        var eater = DepthOfTopmost(static view => view.NeedInputEater);
        var popupBg = DepthOfTopmost(NeedsPopupBg);
        if (eater != null)
            InputEater?.Transform.Position = eater.Value;
        if (popupBg != null)
            FullscreenPopupBg?.Transform.Position = popupBg.Value;
        FullscreenBg?.Transform.Position = DepthOfTopmost(static view => view.NeedToPositionFullscreenBg) ?? FullScreenBgStartPosition;

        ShowFullScreenBg(KeepsFullScreenBg || DepthOfTopmost(static view => view is { NeedFullscreenBg: true, IsTooltip: false }) != null);
        ShowFullScreenPopupBg(popupBg != null);
        ShowInputEater(eater != null);
        foreach (var screen in _openGUIs.ToArray())
            screen.SceneObject.IsActive = screen.lastShowed;
        ComponentsChecked.Raise();
    }

    public void ShowFullScreenBg(bool on) => FullscreenBg?.IsActive = on;

    /// <summary>Captures a new image only when the background goes from off to on.</summary>
    public void ShowFullScreenPopupBg(bool on)
    {
        if (FullscreenPopupBg == null || on == popupBgState)
            return;
        popupBgState = on;
        if (on)
            CapturePopupBg(hidden: []);
        else
            FullscreenPopupBg.Disable();
    }

    public void ShowInputEater(bool on) => InputEater?.SetActive(on);

    /// <summary>Blurs the views behind the first popup again, because the old image would be stretched to the window's new shape.</summary>
    private void RecapturePopupBg()
    {
        if (!popupBgState)
            return;
        var popups = _openAllGUIs.Where(Existence.Exists).SkipWhile(view => !NeedsPopupBg(view)).ToList();
        CapturePopupBg(popups);
    }

    private void CapturePopupBg(List<GUIBase> hidden)
    {
        // A view that is closing is still visible, but no longer listed.
        var views = new List<GUIBase>();
        SafeArea.SceneObject.GetAllInChildren(views);
        hidden.AddRange(views.Where(view => !view.IsBlurred));
        hidden.ForEach(view => view.SceneObject.SetCulled(true));
        FullscreenPopupBg!.Enable();
        hidden.ForEach(view => view.SceneObject.SetCulled(false));
    }

    private static bool NeedsPopupBg(GUIBase view) => view is { NeedFullscreenPopupBg: true, IsTooltip: false };

    /// <summary>Returns (0, 0, z) of the topmost view that matches, or null.</summary>
    private Vector3? DepthOfTopmost(Predicate<GUIBase> match) =>
        _openAllGUIs.FindLast(view => view.Exists() && match(view)) is { } found ? new(0, 0, found.Transform.Position.Z) : null;
}
