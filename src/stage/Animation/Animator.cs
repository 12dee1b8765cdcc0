#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Animator : Component
{
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public AnimatorController? Controller { get; set; }
    public float Speed { get; set; }
    public bool IgnoresTimeScale { get; set; }

    public void SetTrigger(int parameter) => throw null!;

    public void ResetTrigger(int parameter) => throw null!;

    public int GetInt(int parameter) => throw null!;

    public void SetInt(int parameter, int value) => throw null!;

    public void Play(int state, int layer = -1) => throw null!;

    public void CrossFade(int state, float normalizedTime, int layer = -1) => throw null!;

    public AnimatorState? GetState(int layer = 0) => throw null!;

    public float GetTime(int layer = 0) => throw null!;

    public bool GetBool(int parameter) => throw null!;

    public void SetBool(int parameter, bool value) => throw null!;

    public void SetFloat(int parameter, float value) => throw null!;
}
