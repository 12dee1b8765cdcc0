namespace Talvo.Effects;

/// <summary>The effects of a weapon target.</summary>
public class TargetFxEventManager : FxEventManagerBase<TargetFxEvents>;

public enum TargetFxEvents
{
    OnHit,
}
