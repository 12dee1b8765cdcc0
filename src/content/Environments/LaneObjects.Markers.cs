using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Content.Environments;

/// <content>Invisible lane objects: triggers and placeholders.</content>
internal sealed partial class LaneObjects
{
    /// <summary>A run replaces these with other lane objects, or removes them.</summary>
    private static readonly string[] Placeholders = ["LO_PigeonGeneral", "LO_PowerupGeneral", "LO_PowerupGeneralCarMode"];

    /// <summary>The name of the trigger template for a step of the tutorial run.</summary>
    public static string TutorialTriggerName(IngameTutorialStep.Events step) => $"LO_Tutorial_{step}";

    private void AddMarkers()
    {
        foreach (var name in Placeholders)
            Begin<LaneObjectBase>(name);
        foreach (var step in Enum.GetValues<IngameTutorialStep.Events>().Where(step => step != IngameTutorialStep.Events.None))
            AddTriggerAcrossLanes<LaneObjectTutorial>(TutorialTriggerName(step)).TutorialEvent = step;
        foreach (var type in Enum.GetValues<AbilityTutorialTriggerType>())
            AddTriggerAcrossLanes<LaneObjectAbilityTutorialTrigger>($"LO_AbilityTutorial_{type}").TriggerType = type;
    }

    /// <summary>Adds a trigger that spans all lanes and is too high to jump over.</summary>
    private T AddTriggerAcrossLanes<T>(string name)
        where T : LaneObjectBase, new() => Begin<T>(name).AddBoxCollider(new(6, 8, 0.5f)).Object;
}
