/*
 * Holds the bound fields and the reward list of the level-up screen; LevelUpController fills both
 * when it initializes and closes the screen through OnOk.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUILevelUp : GUIScreen
{
    public DataModel<LevelUpFields> Fields = new();
    public DataModel<RewardItemList> ItemList = new();
    public GUIContainer Container = null!;
}

public class LevelUpFields : DataRow
{
    public DataField Reward1 = null!;
    public DataField Reward2 = null!;
    public DataField Reward3 = null!;
    public DataField NewLevel = null!;
    public DataField ScoreMultiplier = null!;
    public EventField OnOk = null!;
}
