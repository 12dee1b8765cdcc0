using Talvo.Events;

namespace Talvo.Objectives;

/// <summary>Counts what a run does.</summary>
public abstract class ObjectiveController
{
    protected readonly ObjectiveEvents _objectiveEvents = EventLocator.Find<ObjectiveEvents>();
    protected readonly ObjectiveStats _stats = new();

    public ObjectiveStats Stats => _stats;

    /// <summary>The objective says what has happened and how much of it. It is used again for the next event.</summary>
    /// <param name="additive">False for a new value in place of the old one.</param>
    /// <param name="show">Whether the display is to show it by itself.</param>
    public abstract void OnEvent(Objective objective, bool additive, bool show);

    /// <summary>For what is counted only. What is completed does not count any more.</summary>
    protected void SetValue(Objective objective, bool isCompleted, bool additive)
    {
        if (isCompleted)
            return;
        if (additive)
            _stats.AddValue(objective, objective.Value, objective.ExtraValue);
        else
            _stats.SetValue(objective, objective.Value, objective.ExtraValue);
    }
}
