using System.Numerics;
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class RewardAnimModel(
    RewardPopupType openType,
    IReadOnlyDictionary<uint, int> items,
    Vector3 animStartPosition,
    Vector3 animEndPosition,
    long lastTransactionLogId,
    string? customMessage
) : IGUIModel
{
    public RewardPopupType OpenType { get; set; } = openType;

    /// <summary>Amounts by item id.</summary>
    public IReadOnlyDictionary<uint, int> Items { get; set; } = items;

    /// <summary>The flight's start position. It and <see cref="AnimEndPosition"/> are in world space.</summary>
    public Vector3 AnimStartPosition { get; set; } = animStartPosition;
    public Vector3 AnimEndPosition { get; set; } = animEndPosition;

    /// <summary>The transaction that a video can double, or 0.</summary>
    public long LastTransactionLogId { get; set; } = lastTransactionLogId;

    /// <summary>A localized text that replaces the title.</summary>
    public string? CustomMessage { get; set; } = customMessage;
}
