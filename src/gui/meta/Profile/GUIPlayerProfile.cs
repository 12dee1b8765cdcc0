/*
 * Declares the view of the profile page, with one row of fields and two objects that are switched
 * on and off as a whole. PlayerProfileController fills the account fields and passes the sign-in
 * state to SetSocialCheck.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIPlayerProfile : GUITab
{
    public DataModel<PlayerProfileFields> Fields = new();

    /// <summary>Shown while the player is signed in to the games service.</summary>
    public SceneObject SocialOnlineButton = null!;
    public SceneObject LevelMaxedText = null!;

    public void SetSocialCheck(bool online) => SocialOnlineButton.IsActive = online;

    public void SetLevelMaxedVisible(bool visible) => LevelMaxedText.IsActive = visible;
}

public class PlayerProfileFields : DataRow
{
    public EventField AchievementsClicked = null!;
    /// <summary>
    /// Set again after a sign-in attempt, even if it did not succeed.
    /// </summary>
    public DataField Name = null!;
    public DataField ScoreMultiplier = null!;
    public DataField Icon = null!;
    public DataField NameTag = null!;
    public DataField Level = null!;
    public DataField LevelRate = null!;
    public DataField SocialHeader = null!;
    public DataField AccountId = null!;
    /// <summary>
    /// Serves both directions: the controller signs out if the player is logged in, and signs in
    /// otherwise.
    /// </summary>
    public EventField OnSocialClick = null!;
    public DataField StatisticsBlob = null!;
}
