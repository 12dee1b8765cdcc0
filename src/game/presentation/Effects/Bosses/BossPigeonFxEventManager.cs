namespace Talvo.Effects;

/// <summary>The effects of a pigeon in a boss fight.</summary>
public class BossPigeonFxEventManager : FxEventManagerBase<BossPigeonFxType>;

public enum BossPigeonFxType
{
    Hit,
}
