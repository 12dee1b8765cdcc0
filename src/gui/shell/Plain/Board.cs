using Stage;

namespace Talvo.GUI.Plain;

/// <summary>A text in front of the world, where the game has no screen yet.</summary>
public class Board : Script
{
    [Authored]
    internal TextLabel _text = null!;

    public string Text
    {
        get => _text.Text;
        set => _text.Text = value;
    }

    /// <param name="name">Which of the packed boards.</param>
    public static Board Show(string name, string text)
    {
        var template =
            PackedResources.Load<SceneObject>($"plain/{name}") ?? throw new ArgumentException($"There is no board '{name}'.", nameof(name));
        var board = Objects.Copy(template).Get<Board>()!;
        board.Text = text;
        return board;
    }

    public void Close() => Objects.Destroy(SceneObject);
}
