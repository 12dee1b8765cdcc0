using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <summary>Base class of the models of display widgets, such as cards and badges.</summary>
public class DisplayModel : IGUIModel
{
    private readonly int _badgeCounter;

    /// <param name="onBackground">Runs in place of the tooltip when the widget is tapped.</param>
    public DisplayModel(
        BalanceData? balanceData,
        int badgeCounter = 0,
        Action<DisplayModel>? onBackground = null,
        bool isButtonColliderVisible = true
    )
    {
        BalanceData = balanceData;
        _badgeCounter = badgeCounter;
        IsButtonColliderVisible = isButtonColliderVisible;
        HasCustonBackroundAction = onBackground != null;
        if (onBackground != null)
            OnBackground.AddListener(onBackground);
    }

    /// <summary>The item that the widget shows, or null.</summary>
    public BalanceData? BalanceData { get; protected set; }

    /// <summary>Whether the widget takes taps.</summary>
    public bool IsButtonColliderVisible { get; }

    public bool HasCustonBackroundAction { get; set; }

    /// <summary>Raised when the widget is tapped.</summary>
    public Dispatch<DisplayModel> OnBackground { get; } = new();

    public virtual int GetBadgeCount() => _badgeCounter;

    public virtual void Destroy() => OnBackground.RemoveAllListeners();
}
