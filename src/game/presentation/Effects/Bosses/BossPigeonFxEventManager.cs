namespace Talvo.Effects;

/// <summary>The effects of a pigeon that fights for a boss.</summary>
public class BossPigeonFxEventManager : FxEventManagerBase<BossPigeonFxType>;

public enum BossPigeonFxType
{
    Hit,
}
