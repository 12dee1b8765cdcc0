using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;

namespace Talvo.GUI;

/// <summary>Adds tooltips to controls that are not item cards but show a balance item.</summary>
internal static class ItemTooltip
{
    /// <summary>Makes a tap on the control open a tooltip with the item's name and description.</summary>
    public static ToolTipHandler<TooltipModel, TooltipController> Add(EventField control, uint itemId)
    {
        var texts = ServiceLocator.Get<LocalizationService>();
        TooltipModel model = new(control.SceneObject!, texts.GetLocalizationName(itemId), texts.GetLocalizationDescription(itemId));
        ToolTipHandler<TooltipModel, TooltipController> handler = new(parentModel: null, model);
        control.SetOnClick(handler.OnBackground);
        return handler;
    }
}
