/*
 * Plays the tutorial run through TutorialServiceIngame, then adds the step that completes it.
 */
namespace Talvo.Tutorials;

public sealed class IngameTutorialBuilder : TutorialBuilderBase
{
    public override TutorialType Type => TutorialType.Ingame;

    public override Tutorial Build() => Builder.AddIngameTutorialStep().AddCompleteStep().Build();
}
