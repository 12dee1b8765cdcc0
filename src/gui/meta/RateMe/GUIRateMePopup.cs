/*
 * Binds the rating popup's text, two buttons and three question groups for RateMePopupController,
 * which switches groups through SetGroup.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIRateMePopup : GUIScreen
{
    public DataModel<RateMeFields> Fields = new();
    public SceneObject LikeGameQuestionGroup = null!;
    public SceneObject GiveFeedbackGroup = null!;
    public SceneObject RateUsGroup = null!;

    /// <summary>
    /// Compares all three groups with the same state, so showing one also hides the other two.
    /// </summary>
    public void SetGroup(RateMeState state)
    {
        LikeGameQuestionGroup.IsActive = state == RateMeState.DO_YOU_LIKE_TALVO;
        GiveFeedbackGroup.IsActive = state == RateMeState.GIVE_US_FEEDBACK;
        RateUsGroup.IsActive = state == RateMeState.RATE_ME;
    }
}

public class RateMeFields : DataRow
{
    public EventField OnYes = null!;
    public EventField OnNo = null!;

    /// <summary>Receives a text id.</summary>
    public DataField Text = null!;
}
