using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

public class GUILoading : GUIScreen
{
    public DataModel<LoadingFields> Fields = new();
    public DataModel<DailyTasksData> DailyTaskData = new();
    public DataModel<AchievementsData> AchievementData = new();

    /// <summary>The flight routes on the map, each named after the <see cref="GameEnvironmentType"/> to which it leads.</summary>
    public List<SceneObject> Routes = [];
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
