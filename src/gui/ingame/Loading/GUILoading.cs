using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUILoading : GUIScreen
{
    public DataModel<LoadingFields> Fields = new();
    public DataModel<DailyTasksData> DailyTaskData = new();
    public DataModel<AchievementsData> AchievementData = new();
    public SceneObject? DailyTask;
    public SceneObject? Achievement;
    public SceneObject? DailyTaskTimer;
    public SceneObject? BottomPanel;
}

public class LoadingFields : DataRow
{
    public DataField EnvironmentBG = null!;
    public DataField EnvironmentName = null!;
    public DataField Tip = null!;
    public DataField DailyTaskStaticTimer = null!;
}
