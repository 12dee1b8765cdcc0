/*
 * Names the fields and buttons that the shared results code can reach through SharedFields,
 * whichever screen is open. A concrete row class derives from it and adds its own fields.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The fields that both result screens have.</summary>
public abstract class ResultsFieldsBase : DataRow
{
    public DataField CharacterIcon = null!;
    public DataField CharacterName = null!;
    public DataField CollectedPoints = null!;
    public DataField ItemComponents = null!;
    public DataField NoRewardsText = null!;
    public DataField ButtonsComponent = null!;
    public DataField BonusRewardText = null!;
    public EventField OnContinue = null!;
    public EventField OnRestart = null!;
    public EventField OnGetBonusReward = null!;
}
