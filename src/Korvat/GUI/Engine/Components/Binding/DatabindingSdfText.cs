using Korvat.Localization;
using Korvat.Util;

namespace Korvat.GUIEngine.Components;

/// <summary>
/// Fills the object's <see cref="TextLabel"/> with a fixed localized text, with the field's value, or with the localized text whose id is
/// the field's value. A <see cref="GuiText"/> or a character array is shown without allocating. The custom value is the text's colour.
/// </summary>
public class DatabindingSdfText : MaskableBinding<TextLabel>
{
    /// <summary>The id of a fixed text.</summary>
    [Authored]
    internal string _localizationId = "";

    /// <summary>The field's first value is a text id, and its other values are the format arguments.</summary>
    [Authored]
    internal bool _bindedLocalizationId;

    [Authored]
    internal bool _localized;

    /// <summary>The text comes from the field, so it is not localized when the component awakens.</summary>
    public bool DataBinded;
    private LocalizationService? _subscribedService;

    public bool Localized
    {
        get => _localized;
        set
        {
            if (value && !_localized)
                Subscribe();
            _localized = value;
        }
    }

    /// <summary>Setting it takes effect at the next <see cref="RefreshLocalization"/>.</summary>
    public string LocalizationId
    {
        get => _localizationId;
        set => _localizationId = value;
    }

    /// <summary>Shows the text in the selected language. Does nothing until the language files are loaded.</summary>
    public void RefreshLocalization()
    {
        if (_localized && ServiceLocator.Find<LocalizationService>() is { DefaultTexts: not null } service)
            Renderer?.Text = _bindedLocalizationId ? LocalizeValues(service) : service.Localize(_localizationId);
    }

    protected override void OnAwake()
    {
        if (!_localized || DataBinded)
            return;
        Subscribe();
        RefreshLocalization();
    }

    protected override void OnDataChange(object?[]? values)
    {
        if (values == null)
            return;
        if (_localized)
            RefreshLocalization();
        else if (values is [char[] characters, ..])
            Renderer?.SetCharacters(characters);
        else if (values is [GuiText text, ..])
            Renderer?.SetCharacters(text.GetBuffer());
        else if (values is [var value, ..])
            Renderer?.Text = value?.ToString() ?? "";
    }

    protected override void OnSetCustomValue(object? value) => Renderer?.Color = (Color)value!;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _subscribedService?.RefreshLocalization.RemoveListener(RefreshLocalization);
    }

    private void Subscribe()
    {
        if (_subscribedService != null)
            return;
        _subscribedService = ServiceLocator.Find<LocalizationService>();
        _subscribedService?.RefreshLocalization.AddListener(RefreshLocalization);
    }

    /// <summary>A value that is not a text id is shown as it is, because price labels receive both ids and finished texts.</summary>
    private string LocalizeValues(LocalizationService service)
    {
        if (_field?.Get() is not [{ } first, .. var arguments])
            return "";
        var id = (string)first;
        var text = service.Localize(id) is { Length: > 0 } localized ? localized : id;
        return arguments.Length > 0 ? FormatUtil.FormatText(text, arguments) : text;
    }
}
