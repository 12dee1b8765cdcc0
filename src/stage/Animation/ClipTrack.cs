namespace Stage;

/// <summary>
/// Animates one member of one component. The track is skipped if the model lacks the object, the component or the member.
/// </summary>
[Authored]
public sealed class ClipTrack
{
    /// <summary>Path relative to the animated root, such as "Hips/Spine". Empty for the root itself.</summary>
    public string Path { get; set; } = "";

    /// <summary>A component class, or <see cref="SceneObject"/> for its <see cref="SceneObject.IsActive"/>.</summary>
    public Type Target { get; set; } = typeof(Transform);

    /// <summary>A public field or property.</summary>
    public string Member { get; set; } = "";

    /// <summary>One curve per component of the value. A rotation has three, in Euler degrees.</summary>
    public Curve[] Curves { get; set; } = [];

    /// <summary>Stepped keys for object references (sprites, materials, textures), used instead of curves.</summary>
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
