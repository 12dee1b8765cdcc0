using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Content.Environments;

/// <summary>What is not seen: places at which something happens, and names that stand for something else.</summary>
internal sealed partial class LaneObjects
{
    /// <summary>Runs put something in their place, or nothing.</summary>
    private static readonly string[] Placeholders = ["LO_PigeonGeneral", "LO_PowerupGeneral", "LO_PowerupGeneralCarMode"];

    /// <summary>The names of the places at which the first run says something.</summary>
    public static string TutorialPlace(IngameTutorialStep.Events step) => $"LO_Tutorial_{step}";

    private void AddMarkers()
    {
        foreach (var name in Placeholders)
            Begin<LaneObjectBase>(name);
        foreach (var step in Enum.GetValues<IngameTutorialStep.Events>().Where(step => step != IngameTutorialStep.Events.None))
            Across<LaneObjectTutorial>(TutorialPlace(step)).TutorialEvent = step;
        foreach (var type in Enum.GetValues<AbilityTutorialTriggerType>())
            Across<LaneObjectAbilityTutorialTrigger>($"LO_AbilityTutorial_{type}").TriggerType = type;
    }

    /// <summary>Nobody gets past it, in whatever lane he runs or jumps.</summary>
    private T Across<T>(string name)
        where T : LaneObjectBase, new() => Begin<T>(name).Block(new(6, 8, 0.5f)).Object;
}
