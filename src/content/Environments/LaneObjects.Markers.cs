using Talvo.Art.Streets;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Content.Environments;

/// <content>Invisible lane objects: triggers and placeholders.</content>
internal sealed partial class LaneObjects
{
    /// <summary>A run replaces these with other lane objects, or removes them.</summary>
    private static readonly string[] Placeholders = ["LO_PigeonGeneral", "LO_PowerupGeneral", "LO_PowerupGeneralCarMode"];

    /// <summary>The steps that also have a trigger for a single lane.</summary>
    public static readonly IngameTutorialStep.Events[] SingleLaneSteps =
    [
        IngameTutorialStep.Events.SwipeLeft,
        IngameTutorialStep.Events.SwipeRight,
    ];

    /// <summary>The name of the trigger template for a step of the tutorial run.</summary>
    public static string TutorialTriggerName(IngameTutorialStep.Events step) => $"LO_Tutorial_{step}";

    /// <summary>The name of the trigger template that covers a single lane, for runners who must leave it.</summary>
    public static string SingleLaneTriggerName(IngameTutorialStep.Events step) => $"{TutorialTriggerName(step)}InLane";

    private void AddMarkers()
    {
        foreach (var name in Placeholders)
            Begin<LaneObjectBase>(name);
        foreach (var step in Enum.GetValues<IngameTutorialStep.Events>().Where(step => step != IngameTutorialStep.Events.None))
            AddTriggerAcrossLanes<LaneObjectTutorial>(TutorialTriggerName(step)).TutorialEvent = step;
        foreach (var step in SingleLaneSteps)
            AddTrigger<LaneObjectTutorial>(SingleLaneTriggerName(step), RoadLayout.LaneWidth / 2).TutorialEvent = step;
        foreach (var type in Enum.GetValues<AbilityTutorialTriggerType>())
            AddTriggerAcrossLanes<LaneObjectAbilityTutorialTrigger>($"LO_AbilityTutorial_{type}").TriggerType = type;
    }

    private T AddTriggerAcrossLanes<T>(string name)
        where T : LaneObjectBase, new() => AddTrigger<T>(name, width: 6);

    /// <summary>Adds a trigger that is too high to jump over.</summary>
    private T AddTrigger<T>(string name, float width)
        where T : LaneObjectBase, new() => Begin<T>(name).AddBoxCollider(new(width, 8, 0.5f)).Object;
}
