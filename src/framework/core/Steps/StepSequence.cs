using Korvat.Core;

namespace Korvat.Model;

/// <summary>Runs steps one after another.</summary>
public sealed class StepSequence
{
    private readonly List<Step> _steps = [];

    /// <summary>-1 before the start; the step count or more after the end.</summary>
    private int _current = -1;

    /// <summary>Raised after a step has been entered.</summary>
    public Dispatch StepChange { get; } = new();

    /// <summary>Raised when there is no next step.</summary>
    public Dispatch Finish { get; } = new();

    public void AddStep(Step? step)
    {
        if (step is null)
            return;
        step.StepSequence = this;
        _steps.Add(step);
    }

    public Step? Current() => _steps.ElementAtOrDefault(_current);

    /// <summary>Overall progress from 0 to 1, including the current step's progress.</summary>
    public float PercentComplete()
    {
        if (_current < 0)
            return 0;
        return Current() is { } step ? (_current + step.PercentComplete) / _steps.Count : 1;
    }

    public void Start()
    {
        RequireSteps();
        Current()?.OnExit();
        Enter(0);
    }

    /// <summary>Advances to the next step. Exceptions from steps are ignored.</summary>
    public void Next()
    {
        RequireStart();
        CallIgnoringExceptions(step => step.OnExit());
        _current++;
        CallIgnoringExceptions(step => step.OnEntry());
        (Current() is null ? Finish : StepChange).Raise();
    }

    /// <summary>Jumps to the first step of exactly this type, if there is one.</summary>
    public void Goto<T>()
        where T : Step
    {
        RequireSteps();
        RequireStart();
        var found = _steps.FindIndex(step => step.GetType() == typeof(T));
        if (found < 0)
            return;
        _steps[_current].OnExit();
        Enter(found);
    }

    private void Enter(int index)
    {
        _current = index;
        _steps[index].OnEntry();
        StepChange.Raise();
    }

    private void CallIgnoringExceptions(Action<Step> call)
    {
        try
        {
            if (Current() is { } step)
                call(step);
        }
        catch (Exception) { }
    }

    private void RequireSteps()
    {
        if (_steps.Count == 0)
            throw new ApplicationException("No steps to execute");
    }

    private void RequireStart()
    {
        if (_current < 0)
            throw new ApplicationException("Stepper needs to be started first");
    }
}
