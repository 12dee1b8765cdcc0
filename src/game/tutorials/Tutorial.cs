using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Talvo.Tutorials;

/// <summary>Steps that run one after another. Only a <see cref="CompleteStep"/> completes the tutorial.</summary>
public sealed class Tutorial(TutorialType id, List<ITutorialStep> steps)
{
    private static readonly ILog Logger = LogSystem.GetLogger<Tutorial>();

    private DateTime? _startedAt;
    private DateTime? _endedAt;

    /// <summary><see cref="TutorialType.None"/> for steps that only prepare or clean up.</summary>
    public TutorialType ID => id;

    public Dispatch<Tutorial> OnCompleted { get; } = new();

    /// <summary>Seconds from the start to the completion; 0 until then.</summary>
    public double Elapsed => (_endedAt - _startedAt)?.TotalSeconds ?? 0;

    /// <summary>A step that fails is logged and skipped.</summary>
    public async Task PerformAsync()
    {
        _startedAt = Clock.UtcNow;
        foreach (var step in steps)
        {
            try
            {
                step.Init(this);
                await step.PerformAsync();
                step.DeInit();
            }
            catch (Exception exception)
            {
                Logger.Error(
                    "An error occured during tutorial closer step: {0} Exception: {1} {2}",
                    step.Name,
                    exception.Message,
                    exception.StackTrace
                );
            }
        }
    }

    public void Complete()
    {
        _endedAt = Clock.UtcNow;
        OnCompleted.Raise(this);
    }

    public override bool Equals(object? obj) => obj is Tutorial other && other.ID == ID;

    public override int GetHashCode() => ID.GetHashCode();
}
