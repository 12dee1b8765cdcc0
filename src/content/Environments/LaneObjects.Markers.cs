using Talvo.Art.Streets;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Content.Environments;

/// <content>Invisible lane objects: triggers and placeholders.</content>
internal sealed partial class LaneObjects
{
    /// <summary>A run replaces these with other lane objects, or removes them.</summary>
    private static readonly string[] Placeholders = ["LO_PigeonGeneral", "LO_PowerupGeneral", "LO_PowerupGeneralCarMode"];

    public static readonly IngameTutorialStep.Events[] RepeatedSteps =
    [
        IngameTutorialStep.Events.SwipeLeft,
        IngameTutorialStep.Events.SwipeRight,
    ];

    /// <summary>The name of the trigger template for a step of the tutorial run.</summary>
    public static string TutorialTriggerName(IngameTutorialStep.Events step) => $"LO_Tutorial_{step}";

    /// <summary>
    /// The name of the trigger template that asks for a second swipe if the runner is still one lane away from the target lane. The trigger
    /// covers a single lane.
    /// </summary>
    public static string RepeatedTriggerName(IngameTutorialStep.Events step) => $"{TutorialTriggerName(step)}Again";

    private void AddMarkers()
    {
        foreach (var name in Placeholders)
            Begin<LaneObjectBase>(name);
        foreach (var step in Enum.GetValues<IngameTutorialStep.Events>().Where(step => step != IngameTutorialStep.Events.None))
            AddTriggerAcrossLanes<LaneObjectTutorial>(TutorialTriggerName(step)).TutorialEvent = step;
        foreach (var step in RepeatedSteps)
            AddTrigger<LaneObjectTutorial>(RepeatedTriggerName(step), RoadLayout.LaneWidth / 2).TutorialEvent = step;
        foreach (var type in Enum.GetValues<AbilityTutorialTriggerType>())
            AddTriggerAcrossLanes<LaneObjectAbilityTutorialTrigger>($"LO_AbilityTutorial_{type}").TriggerType = type;
    }

    private T AddTriggerAcrossLanes<T>(string name)
        where T : LaneObjectBase, new() => AddTrigger<T>(name, width: 6);

    /// <summary>Adds a trigger that is too high to jump over.</summary>
    private T AddTrigger<T>(string name, float width)
        where T : LaneObjectBase, new() => Begin<T>(name).AddBoxCollider(new(width, 8, 0.5f)).Object;
}
