using Talvo.Events;

namespace Talvo.Objectives;

/// <summary>Accumulates the statistics of a run.</summary>
public abstract class ObjectiveController
{
    protected readonly ObjectiveEvents _objectiveEvents = EventLocator.Find<ObjectiveEvents>();
    protected readonly ObjectiveStats _stats = new();

    public ObjectiveStats Stats => _stats;

    /// <summary>Records an event; the objective carries its kind and amount, and is reused for the next event.</summary>
    /// <param name="additive">False replaces the value instead of adding to it.</param>
    /// <param name="show">Whether the HUD shows the change.</param>
    public abstract void OnEvent(Objective objective, bool additive, bool show);

    /// <summary>The objective must be tracked. A completed objective no longer changes.</summary>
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
