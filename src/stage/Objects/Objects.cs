#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Objects
{
    public static T Copy<T>(T original, Transform? parent = null)
        where T : StageObject => throw null!;

    public static void Destroy(StageObject? thing) => throw null!;

    public static void DestroyAfter(StageObject thing, float seconds) => throw null!;

    public static void DestroyNow(StageObject? thing) => throw null!;

    public static void KeepAcrossScenes(SceneObject thing) => throw null!;

    public static T? Find<T>(bool includeInactive = false)
        where T : class => throw null!;

    public static Component? Find(Type type, bool includeInactive = false) => throw null!;

    public static void FindAll<T>(List<T> found, bool includeInactive = false)
        where T : class => throw null!;
}
