using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUITutorialPopup : GUIScreen
{
    public const string ShowClip = "GUI_TutorialPopUp_Show";

    public DataModel<TutorialPopupFields> Fields = new();
    public SceneObject textBubble = null!;
    public SceneObject? highlight;

    /// <summary>The text's local Y position in the bubble while the OK button is shown.</summary>
    public float textOffsetY = 60;
    public SpriteRenderer blackoutRenderer = null!;
    public Curve blackoutCurve = new();

    /// <summary>The duration of the blackout's fade in seconds.</summary>
    public float blackoutTime;
    public Color blackoutColor;

    public override bool IsBlurred => false;

    /// <summary>The next popup opens before the previous one has closed, so that the blackout does not flicker.</summary>
    public override bool AllowsMultiple => true;

    /// <param name="strength">From 0 for transparent to 1 for <see cref="blackoutColor"/>.</param>
    public void SetBlackout(float strength) => blackoutRenderer.Color = blackoutColor with { A = blackoutColor.A * strength };
}

public class TutorialPopupFields : DataRow
{
    public DataField Description = null!;
    public DataField Sprite = null!;
    public EventField OnOK = null!;
}
