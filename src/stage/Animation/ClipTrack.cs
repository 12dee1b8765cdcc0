namespace Stage;

/// <summary>What a clip does to one member of one component. Where a model lacks the object, the component or the member, it is skipped.</summary>
[Authored]
public sealed class ClipTrack
{
    /// <summary>Names from the player's object down, as "Hips/Spine". Empty for that object itself.</summary>
    public string Path { get; set; } = "";

    /// <summary>A component class, or <see cref="SceneObject"/> for its <see cref="SceneObject.IsActive"/>.</summary>
    public Type Target { get; set; } = typeof(Transform);

    /// <summary>A public field or property.</summary>
    public string Member { get; set; } = "";

    /// <summary>One for each number of the value. A rotation has three, in Euler degrees.</summary>
    public Curve[] Curves { get; set; } = [];

    /// <summary>For sprites, materials, textures and other references, in place of curves. Each holds until the next.</summary>
    [field: Authored]
    public List<(float At, StageObject? Value)> Steps { get; } = [];

    public static ClipTrack Of<T>(string path, string member, params Curve[] curves) =>
        new()
        {
            Path = path,
            Target = typeof(T),
            Member = member,
            Curves = curves,
        };

    public static ClipTrack Rotation(string path, Curve x, Curve y, Curve z) =>
        Of<Transform>(path, nameof(Transform.LocalRotation), x, y, z);

    public static ClipTrack Position(string path, Curve x, Curve y, Curve z) =>
        Of<Transform>(path, nameof(Transform.LocalPosition), x, y, z);
}
