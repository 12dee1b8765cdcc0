#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class SceneObject : StageObject
{
    public SceneObject(string name, Transform? parent = null, bool isLayout = false) { }

    public static SceneObject Template(string name, bool isLayout = false) => throw null!;

    public Transform Transform { get; }
    public Scene? Scene { get; }
    public bool IsActive { get; set; }
    public bool IsActiveInTree { get; }
    public int Layer { get; set; }
    public string Tag { get; set; }
    public IReadOnlyList<Component> Components { get; }

    public T Add<T>()
        where T : Component, new() => throw null!;

    public Component Add(Type type) => throw null!;

    public T? Get<T>()
        where T : class => throw null!;

    public T? GetBelow<T>(bool includeInactive = false)
        where T : class => throw null!;

    public void GetAllBelow<T>(List<T> found, bool includeInactive = false)
        where T : class => throw null!;

    public T? GetAbove<T>(bool includeInactive = false)
        where T : class => throw null!;

    public SceneObject? FindBelow(string name, bool includeInactive = false) => throw null!;
}
