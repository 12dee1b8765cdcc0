using Stage;

namespace Talvo.GUI.Plain;

/// <summary>A placeholder overlay of text labels, used where the real screen does not exist yet.</summary>
public class Board : Script
{
    [Authored]
    internal List<TextLabel> _labels = [];

    /// <summary>The text of all labels, one per line.</summary>
    public string Text => string.Join('\n', _labels.Select(label => label.Text));

    /// <param name="name">Name of the packed prefab.</param>
    public static Board Show(string name, params ReadOnlySpan<string> texts)
    {
        var template =
            PackedResources.Load<SceneObject>($"plain/{name}") ?? throw new ArgumentException($"There is no board '{name}'.", nameof(name));
        var board = Objects.Instantiate(template).Get<Board>()!;
        board.Write(texts);
        return board;
    }

    /// <summary>Sets the labels' texts, from the top.</summary>
    public void Write(params ReadOnlySpan<string> texts)
    {
        for (var i = 0; i < texts.Length; i++)
            _labels[i].Text = texts[i];
    }

    public void Close() => Objects.Destroy(SceneObject);
}
