/*
 * Declares what the result screen of an endless run binds: the total score and its parts, the
 * league and promotion details, the rewards and a ranking list. It holds no logic; controllers
 * write to the fields. The fields specific to this screen extend ResultsFieldsBase, the type
 * through which ResultsControllerBase handles the agent, the bonus offer and the buttons.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>The result screen of an endless run.</summary>
public class GUIResultsEndless : GUIScreen
{
    /// <summary>Triggers of the animator on <see cref="GUIScreen.goAnim"/>.</summary>
    public const string BestScoreTrigger = "BestScore";

    /// <inheritdoc cref="BestScoreTrigger"/>
    public const string StandardScoreTrigger = "StandardScore";

    /// <summary>
    /// The three models are created together with the screen, whereas the components below start as
    /// null and must be assigned before a controller uses them.
    /// </summary>
    public DataModel<ResultsEndlessFields> Fields = new();
    public DataModel<RewardItemList> ItemList = new();
    public DataModel<EndlessRankingUserList> UserList = new();
    public GUIScrollListNew ScrollList = null!;
    public GUIContainer Container = null!;
    public SceneObject HighScoreText = null!;
}

public class ResultsEndlessFields : ResultsFieldsBase
{
    public DataField GameModeComponent = null!;
    public DataField ScoreComponent = null!;
    public DataField ScoreValue = null!;
    public DataField BestScore = null!;
    public DataField ActionScoreComponent = null!;
    public DataField ActionScoreValue = null!;
    public DataField ActionScoreExtraValue = null!;
    public DataField DistanceScoreComponent = null!;
    public DataField DistanceScoreValue = null!;
    public DataField DistanceScoreExtraValue = null!;
    public DataField BaseScoreComponent = null!;
    public DataField BaseScoreValue = null!;
    public DataField BaseScoreExtraValue = null!;
    public DataField ScoreMultiplier = null!;
    public DataField LeaguesComponent = null!;
    public DataField YourLeagueIcon = null!;
    public DataField YourLeagueName = null!;
    public DataField YourLeagueDescription = null!;
    /// <summary>
    /// Secure and not secure are separate fields, and nothing here keeps them exclusive, so code
    /// that shows one must also deal with the other. The same holds for the promotion pair and for
    /// HasMoreLeague and NoMoreLeague.
    /// </summary>
    public DataField YourLeagueSecure = null!;
    public DataField YourLeagueNotSecure = null!;
    public DataField PromotionComponents = null!;
    public DataField WarmUpNotice = null!;
    public DataField PromotionLeagueIcon = null!;
    public DataField PromotionLeagueName = null!;
    public DataField PromotionLeagueDescription = null!;
    public DataField PromotionSecure = null!;
    public DataField PromotionNotSecure = null!;
    public DataField CombinedPromoText = null!;
    public DataField HasMoreLeague = null!;
    public DataField NoMoreLeague = null!;
    public DataField EndsInTime = null!;
    public DataField SuitcaseNote = null!;
}
