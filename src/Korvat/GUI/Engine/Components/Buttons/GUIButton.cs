namespace Korvat.GUIEngine.Components;

/// <summary>The usual button, with one optional object for each state.</summary>
public class GUIButton : GUIButtonBase
{
    public static readonly Vector3 PUSH_OFFSET = new(7, -7, 0);

    /// <summary>Moves the button by <see cref="PUSH_OFFSET"/> while it is pressed.</summary>
    public bool NeedPushAnimation;

    /// <summary>Whether this is the main button of its view. The Enter key presses it unless another view covers it.</summary>
    public bool IsMain;

    /// <summary>Makes the collider follow the button's rectangle.</summary>
    public bool IsStretched;
    public SceneObject? goGeneral;
    public SceneObject? goSelected;
    public SceneObject? goDisabled;

    /// <summary>Deactivated when the button awakens.</summary>
    public List<SceneObject> goPushedComponents = [];

    public override void SetState(ButtonState state)
    {
        base.SetState(state);
        var shown = state switch
        {
            ButtonState.Selected => goSelected,
            ButtonState.Disabled => goDisabled,
            _ => goGeneral,
        };
        // One object may serve several states.
        foreach (var look in (ReadOnlySpan<SceneObject?>)[goGeneral, goSelected, goDisabled])
            look?.IsActive = look == shown;
    }

    protected override void SetPushed(bool pushed)
    {
        if (NeedPushAnimation)
            Transform.LocalPosition += pushed ? PUSH_OFFSET : -PUSH_OFFSET;
    }

    protected override void OnAwake()
    {
        if (IsStretched)
            SceneObject.Get<BoxCollider2D>()?.FillsRect = true;
        foreach (var pushedLook in goPushedComponents)
            pushedLook.IsActive = false;
        SetState(_state);
    }
}
