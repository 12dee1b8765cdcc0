/*
 * Fills a card's tooltip from its model and places it beside the tapped object. A non-zero
 * CharacterId switches the name, description and class line to the agent's localized data, while
 * the icon and type still come from the model.
 */
using Korvat.GUIEngine;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The tooltip of a card. For an agent's item it describes the agent.</summary>
public class TooltipItemController(TooltipItemModel model) : GUIBaseScreenController<TooltipItemModel, GUITooltipItem>(model)
{
    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        var agent = _model.CharacterId;
        fields.Icon.SetSingleValue(_model.Icon);
        fields.Name.Set(agent != 0 ? _localizationService.GetLocalizationName(agent) : _model.Name ?? "");
        fields.Description.Set(agent != 0 ? _localizationService.GetLocalizationDescription(agent) : _model.Description ?? "");
        SetLine(fields.TypeName, LocalizationKeys.TOOLTIP_TYPE, _model.ResourceType);
        SetLine(fields.Rarity, LocalizationKeys.TOOLTIP_CLASS, agent != 0 ? ClassNameOf(agent) : "");
        _gui.PlaceBeside(_model.TappedObject);
    }

    /// <summary>
    /// Returns an empty string if the agent or its class has no data, which makes SetLine hide the
    /// class line.
    /// </summary>
    private string ClassNameOf(uint agent) =>
        CharacterData.GetData(agent) is { } data && CharacterClassData.GetCharacterClassData(data.Class) is { } agentClass
            ? _localizationService.Localize(agentClass.LocalizationName)
            : "";

    /// <summary>
    /// Shows "label: value" style text built from a localized pattern; an empty value hides the
    /// whole line, label included.
    /// </summary>
    private void SetLine(DataField line, string labelKey, string value)
    {
        line.SetVisible(value != "");
        line.Set(_localizationService.Format(LocalizationKeys.LABEL_VALUE, _localizationService.Localize(labelKey), value));
    }
}
