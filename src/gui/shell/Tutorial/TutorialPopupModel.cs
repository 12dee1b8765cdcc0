using Korvat.GUIEngine;

namespace Talvo.GUI;

public class TutorialPopupModel(string? description, float? positionY, bool needOkButton, bool? needBlackout, bool needAnimation)
    : IGUIModel
{
    /// <summary>The localization key of the text. Without one, the bubble is hidden.</summary>
    public string? Description { get; set; } = description;

    /// <summary>The bubble's Y position on the screen; null keeps the template's position.</summary>
    public float? PositionY { get; set; } = positionY;
    public bool NeedOkButton { get; set; } = needOkButton;

    /// <summary>Null keeps the template's blackout colour.</summary>
    public bool? NeedBlackout { get; set; } = needBlackout;
    public bool NeedAnimation { get; set; } = needAnimation;

    /// <summary>True if the screen behind the popup shows a reward.</summary>
    public bool IsOverReward { get; init; }
}
