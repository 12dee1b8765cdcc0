using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.Content.Screen;

/// <summary>What a label shows. A string converts to a text id, and a field to its value.</summary>
internal readonly record struct LabelText(string? Id = null, DataField? Field = null, bool FieldHoldsId = false, string InitialText = "")
{
    public static implicit operator LabelText(string id) => new(Id: id);

    public static implicit operator LabelText(DataField field) => new(Field: field);

    /// <summary>The same in all languages: numbers and signs.</summary>
    public static LabelText Literal(string text) => new(InitialText: text);

    /// <summary>For a field that receives a text id and its format arguments, such as a price.</summary>
    public static LabelText Localized(DataField field) => new(Field: field, FieldHoldsId: true);

    public void ApplyTo(Widget label)
    {
        label.Get<TextLabel>().Text = InitialText;
        if (Field != null)
        {
            var binding = label.Bind<DatabindingSdfText>(Field);
            binding.DataBinded = true;
            binding._localized = binding._bindedLocalizationId = FieldHoldsId;
        }
        else if (Id != null)
        {
            var binding = label.Named(Id).Add<DatabindingSdfText>();
            (binding._localized, binding._localizationId) = (true, Id);
        }
    }
}
