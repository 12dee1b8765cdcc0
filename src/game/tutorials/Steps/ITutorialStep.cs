namespace Talvo.Tutorials;

/// <summary>A step of a <see cref="Tutorial"/>. No step has a time limit.</summary>
public interface ITutorialStep
{
    /// <summary>Logged if the step fails.</summary>
    string Name { get; }

    /// <summary>Called right before <see cref="PerformAsync"/>.</summary>
    void Init(Tutorial parent) { }

    /// <summary>The tutorial goes on when the task completes.</summary>
    Task PerformAsync();

    /// <summary>Undoes <see cref="Init"/>. It is not called for a step that has failed.</summary>
    void DeInit() { }
}
