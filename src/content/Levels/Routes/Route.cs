namespace Talvo.Content.Levels;

/// <summary>The loop of roads that follows a run's start road. A road type that the run's environment lacks is skipped.</summary>
internal sealed record Route(params RoadSlot[] Loop)
{
    /// <summary>If set, schemes with a later feature are left out.</summary>
    public SchemeFeature? LastFeature { get; init; }
}
