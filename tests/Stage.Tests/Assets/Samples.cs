using System.Numerics;

namespace Stage.Tests.Assets;

#pragma warning disable CS0649 // Fields assigned only by deserialization.

/// <summary>Has one member of each serializable kind.</summary>
internal sealed class SampleAsset : DataAsset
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
    public SampleAsset? Other;

    [Authored]
    private int _hidden;
    public int Sum => _hidden;

    /// <summary>Not serialized: it is neither public nor marked.</summary>
    internal int Transient = 1;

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

/// <summary>Has one reference of each kind that a component can hold.</summary>
internal sealed class ReferenceHolder : Script
{
    public SceneObject? Thing;
    public BoxCollider? Box;
    public List<ReferenceHolder?> Others = [];
    public Mesh? Mesh;
}
