#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public interface ISoundDevice
{
    void Start(int voice, AudioClip clip, bool loops);
    void Set(int voice, float volume, float pitch, float pan);
    void Stop(int voice);
}
