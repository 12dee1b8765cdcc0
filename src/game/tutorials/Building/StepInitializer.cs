using Korvat.Logging;

namespace Talvo.Tutorials;

/// <summary>Adds the pending tutorials to the tutorial service.</summary>
public sealed class StepInitializer(TutorialService tutorialService)
{
    private readonly List<ITutorialBuilder> _builders = [];

    /// <summary>The builders whose tutorials were added, in order.</summary>
    public List<ITutorialBuilder> Builders => [.. _builders];

    public void InitTutorialList()
    {
        AddIfNeeded(new IngameTutorialBuilder());
        AddIfNeeded(new BundlePurchaseTutorialBuilder());
        AddIfNeeded(new CharacterUnlockTutorialBuilder());
        AddIfNeeded(new SkillUpgrade1TutorialBuilder());
        AddIfNeeded(new FieldTraining1TutorialBuilder());
        AddIfNeeded(new IconTutorialBuilder());
        AddIfNeeded(new NametagTutorialBuilder());
        AddIfNeeded(new FieldTraining2TutorialBuilder());
        AddIfNeeded(new AchievementTutorialBuilder());
        AddIfNeeded(new BriefCaseTutorialBuilder());
        AddIfNeeded(new CharacterUpgradeTutorialBuilder());
        AddIfNeeded(new SkillUpgrade2TutorialBuilder());
    }

    /// <summary>
    /// Only the first pending tutorial can be completed from the player's data, and only that one gets its condition steps.
    /// </summary>
    public void AddIfNeeded(ITutorialBuilder builder)
    {
        if (!tutorialService.NeedToShowTutorial(builder.Type))
            return;
        var isResumed = !tutorialService.NeedToShowTutorial(builder.PreconditonType);
        if (isResumed && builder.CheckCompletedByClientData)
        {
            tutorialService.CompleteTutorial(builder.Type, elapsed: 0);
            return;
        }

        Log.Debug("Added: {0}", builder.GetType().FullName);
        if (isResumed)
            tutorialService.AddStep(builder.BuildCondition());
        tutorialService.AddStep(builder.Build());
        _builders.Add(builder);
    }
}
