namespace Talvo.Effects;

/// <summary>The effects of something that weapons aim at.</summary>
public class TargetFxEventManager : FxEventManagerBase<TargetFxEvents>;

public enum TargetFxEvents
{
    OnHit,
}
