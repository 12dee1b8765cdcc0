namespace Stage;

/// <summary>A text file stored as an asset.</summary>
public sealed class TextAsset : StageObject
{
    public TextAsset()
        : this("") { }

    internal TextAsset(string text) => Text = text;

    [field: Authored]
    public string Text { get; }
}
