namespace Korvat.Model;

/// <summary>A step of a <see cref="Model.StepSequence"/>.</summary>
public abstract class Step
{
    public StepSequence? StepSequence { get; internal set; }

    /// <summary>This step's progress, from 0 to 1.</summary>
    public virtual float PercentComplete => 0;

    public virtual void OnEntry() { }

    public virtual void OnExit() { }
}
