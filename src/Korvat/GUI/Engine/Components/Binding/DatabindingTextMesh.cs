namespace Korvat.GUIEngine.Components;

/// <summary>Shows the text form of the field's value in the object's <see cref="TextLabel"/>, without localization.</summary>
public class DatabindingTextMesh : DataBinding
{
    protected override void OnDataChange(object?[]? values) => SceneObject.Get<TextLabel>()?.Text = _field!.AsString();
}
