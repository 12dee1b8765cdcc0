/*
 * Declares the bound fields, the achievement rows and their container for AchievementsController,
 * which fills them and attaches the store and close handlers.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIAchievements : GUITab
{
    public DataModel<AchievementsFields> Fields = new();
    public DataModel<AchievementsData> AchievementList = new();
    public GUIContainer Container = null!;
}

public class AchievementsFields : DataRow
{
    public EventField OnClose = null!;
    public EventField OnStore = null!;
    public DataField OverallProgress = null!;
}
