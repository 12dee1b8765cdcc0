namespace Talvo.GUI;

public enum RewardPopupType
{
    None,

    /// <summary>A popup lists the items.</summary>
    Popup,

    /// <summary>The first item flies to its place in the navigator.</summary>
    Anim,
}
