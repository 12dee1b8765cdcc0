using Korvat.GUIEngine;
using Stage;

namespace Talvo.GUI;

/// <param name="TappedObject">The tooltip is placed above or below it.</param>
public record TooltipModel(SceneObject TappedObject, string? Name, string? Description) : IGUIModel;

/// <param name="ResourceType">The localized caption of the item's kind; empty if it has none.</param>
/// <param name="CharacterId">The agent that the item belongs to, or 0.</param>
public sealed record TooltipItemModel(
    SceneObject TappedObject,
    string? Name,
    string? Description,
    Sprite? Icon,
    string ResourceType,
    uint CharacterId
) : TooltipModel(TappedObject, Name, Description);
