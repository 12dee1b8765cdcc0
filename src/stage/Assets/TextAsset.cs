namespace Stage;

/// <summary>A text file among the assets.</summary>
public sealed class TextAsset : StageObject
{
    public TextAsset()
        : this("") { }

    internal TextAsset(string text) => Text = text;

    [field: Authored]
    public string Text { get; }
}
