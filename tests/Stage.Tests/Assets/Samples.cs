using System.Numerics;

namespace Stage.Tests.Assets;

#pragma warning disable CS0649 // Fields that only files fill.

/// <summary>One member of each kind that can be stored.</summary>
internal sealed class Notes : DataAsset
{
    public string Text = "as the class makes it";
    public string? Missing;
    public float Number = 5;
    public float Endless;
    public ulong Big;
    public DateTime When;
    public FontStyle Style;
    public int? Maybe;
    public Type? Kind;
    public Vector3[] Places = [];
    public Dictionary<KeyCode, Color> Tints = [];
    public List<(string Name, int Count)> Steps = [];
    public List<Shape?> Shapes { get; set; } = [new() { Size = 7 }];
    public Notes? Other;

    [Authored]
    private int _hidden;
    public int Sum => _hidden;

    /// <summary>Not stored: nobody marked it.</summary>
    internal int Passing = 1;

    public void Hide(int value) => _hidden = value;
}

[Authored]
internal class Shape
{
    public float Size;
}

internal sealed class RoundShape : Shape
{
    public float Radius;
}

/// <summary>Points at whatever a component may point at.</summary>
internal sealed class Signpost : Script
{
    public SceneObject? Thing;
    public BoxCollider? Box;
    public List<Signpost?> Others = [];
    public Mesh? Mesh;
}
