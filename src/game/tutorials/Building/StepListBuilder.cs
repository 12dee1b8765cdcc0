/*
 * Collects the ordered steps from which a Tutorial is made. A chain starts at GetBuilder, every
 * Add method ends in the private Add, which appends one step and returns the same builder, and
 * Build hands the list over. The order of the calls is therefore the order of the steps. Adding a
 * step does not perform it: delegates and nested tutorials are only stored here.
 * TutorialBuilderBase starts both a tutorial's own steps and its condition steps this way.
 */
using System.Numerics;
using Korvat.Core;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Collects the steps of a tutorial. The calls can be chained.</summary>
public sealed class StepListBuilder
{
    private readonly List<ITutorialStep> _steps = [];

    private StepListBuilder(TutorialType id) => TutorialID = id;

    public TutorialType TutorialID { get; }

    /// <summary>
    /// Returns a new builder on each call, so two chains never share steps, even for the same
    /// tutorial type.
    /// </summary>
    public static StepListBuilder GetBuilder(TutorialType id) => new(id);

    /// <summary>Replaces the tutorial popup. The parameters are those of <see cref="TutorialPopupModel"/>.</summary>
    public StepListBuilder AddShowPopupStep(
        string? popupDescription = null,
        float? positionY = null,
        bool needOkButton = false,
        bool? needBlackout = false,
        bool needAnimation = true,
        bool isOverReward = false
    ) =>
        Add(new ShowPopupStep(new(popupDescription, positionY, needOkButton, needBlackout, needAnimation) { IsOverReward = isOverReward }));

    public StepListBuilder AddHidePopupStep() => Add(new HidePopupStep());

    public StepListBuilder AddAwaitPopupActionStep() => Add(new AwaitPopupActionStep());

    /// <summary>The parameters are those of <see cref="HighlightGameObjectStepModel"/>.</summary>
    public StepListBuilder AddHighlightStep(
        Type targetType,
        string targetName,
        float? highlightDelay = null,
        Vector2? highlightPosition = null,
        bool aspectScale = false
    ) => AddHighlightStep(targetType, [targetName], highlightDelay, highlightPosition, aspectScale);

    /// <inheritdoc cref="AddHighlightStep(Type, string, float?, Vector2?, bool)"/>
    public StepListBuilder AddHighlightStep(
        Type targetType,
        IReadOnlyList<string> targetNames,
        float? highlightDelay = null,
        Vector2? highlightPosition = null,
        bool aspectScale = false
    ) => Add(new HighlightGameObjectStep(new(targetType, targetNames, highlightDelay, highlightPosition, aspectScale)));

    public StepListBuilder AddReleaseStep() => Add(new ReleaseTargetsStep());

    public StepListBuilder AddWaitForOpenStep(Type type) => Add(new WaitForOpenStep(new(type)));

    public StepListBuilder AddWaitForCloseStep(Type type) => Add(new WaitForCloseStep(new(type)));

    public StepListBuilder AddWaitForTapStep() => Add(new WaitForTapStep());

    public StepListBuilder AddClickButtonStep(Type type, string buttonName) => Add(new ClickButtonStep(new(type, buttonName)));

    public StepListBuilder AddTaskTutorialStep(string name, Func<Task> task) => Add(new TaskStep(name, task));

    /// <summary>Adds a task step that does not wait.</summary>
    public StepListBuilder AddActionStep(string name, Action action) =>
        AddTaskTutorialStep(
            name,
            () =>
            {
                // An exception from the action leaves this delegate directly, not through the
                // returned task.
                action();
                return Task.CompletedTask;
            }
        );

    /// <summary>Adds steps that several tutorials share.</summary>
    public StepListBuilder AddSteps(Tutorial steps) => AddTaskTutorialStep("Shared steps", steps.PerformAsync);

    /// <summary>
    /// Adds the registered service itself rather than a new step, because the run reports its
    /// triggers to that same object. The lookup happens while the list is built, so the service
    /// must be registered by then.
    /// </summary>
    public StepListBuilder AddIngameTutorialStep() => Add(ServiceLocator.Get<TutorialServiceIngame>());

    public StepListBuilder AddCompleteStep() => Add(new CompleteStep());

    /// <summary>Creates a tutorial from the collected steps and resets the builder.</summary>
    public Tutorial Build()
    {
        // The spread copies the steps into a new collection, so clearing the builder's list below
        // does not empty the finished tutorial.
        var tutorial = new Tutorial(TutorialID, [.. _steps]);
        _steps.Clear();
        return tutorial;
    }

    private StepListBuilder Add(ITutorialStep step)
    {
        _steps.Add(step);
        return this;
    }
}
