namespace Talvo.Effects;

/// <summary>The effects of a boss's weapon.</summary>
public class WeaponFxEventManager : FxEventManagerBase<WeaponFxType>;

public enum WeaponFxType
{
    Shoot,
    Activate,
    Deactivate,
    PreEffect,
    PostEffect,
    Targeting,
    StopTargeting,
}
