namespace Korvat.GUIEngine.Components;

/// <summary>
/// A push button with a single face and label, which it restyles while pressed or disabled. It has no selected look, so a tap leaves it
/// looking as it did.
/// </summary>
public sealed class GUISkinnedButton : GUIButton
{
    private const float PressedScale = 0.96f;
    private const float PressDuration = 0.06f;
    private const float ReleaseDuration = 0.12f;

    public SpriteRenderer Face = null!;

    /// <summary>The label and icon, which sink with the face.</summary>
    public RectTransform Content = null!;
    public float PressDepth;
    public TextLabel? Label;
    public Skin NormalSkin = null!;
    public Skin? DisabledSkin;

    private bool _isPressed;
    private bool _looksDisabled;

    /// <summary>From 0 (released) to 1 (pressed).</summary>
    private float _squash;

    public override void SetState(ButtonState state)
    {
        base.SetState(state);
        if (state != ButtonState.Selected)
            _looksDisabled = state == ButtonState.Disabled;
        ApplySkin();
    }

    protected override void SetPushed(bool pushed)
    {
        _isPressed = pushed;
        ApplySkin();
    }

    protected override void OnLateFrame()
    {
        var target = _isPressed ? 1 : 0;
        if (_squash == target)
            return;
        _squash = Geometry.MoveTowards(_squash, target, Clock.UnscaledDelta / (_isPressed ? PressDuration : ReleaseDuration));
        var scale = Geometry.Lerp(1, PressedScale, Geometry.SmoothStep(_squash));
        Face.Transform.LocalScale = new(scale, scale, 1);
    }

    private void ApplySkin()
    {
        var skin = _looksDisabled ? DisabledSkin ?? NormalSkin : NormalSkin;
        var isSunk = _isPressed && skin.PressedFace != null;
        Face.Sprite = isSunk ? skin.PressedFace : skin.Face;
        Content.AnchoredPosition = new(0, isSunk ? -PressDepth : 0);
        Label?.Color = skin.TextColor;
        Label?.SharedMaterial = skin.TextMaterial;
    }

    [Authored]
    public sealed class Skin
    {
        public Sprite Face = null!;
        public Sprite? PressedFace;
        public Color TextColor;
        public Material? TextMaterial;
    }
}
