using System.Runtime.InteropServices;

namespace Talvo.Desktop;

/// <summary>Settings of the C library's allocator, which holds decoded images and, with software rendering, all textures.</summary>
internal static class NativeHeap
{
    private const int TrimThresholdOption = -1;
    private const int MmapThresholdOption = -3;
    private const int MaxArenasOption = -8;
    private const int Arenas = 2;
    private const int LargeBlockBytes = 512 * 1024;

    /// <summary>Free memory that the heap keeps, since a software renderer allocates many small blocks again in each frame.</summary>
    private const int ReserveBytes = 32 * 1024 * 1024;

    /// <summary>
    /// Makes freed memory go back to the system. By default, glibc keeps it in an arena for each thread, so call this early.
    /// </summary>
    public static unsafe void LimitReserves()
    {
        var program = NativeLibrary.GetMainProgramHandle();
        if (
            !NativeLibrary.TryGetExport(program, "mallopt", out var setOptionAddress)
            || !NativeLibrary.TryGetExport(program, "malloc_trim", out var trimAddress)
        )
            return;
        var setOption = (delegate* unmanaged<int, int, int>)setOptionAddress;
        setOption(MmapThresholdOption, LargeBlockBytes);
        setOption(TrimThresholdOption, ReserveBytes);
        setOption(MaxArenasOption, Arenas);
        _ = new Trimmer((delegate* unmanaged<nuint, int>)trimAddress);
    }

    /// <summary>
    /// Returns the free pages between used blocks to the system after each full garbage collection. The collector finds this object
    /// unreferenced each time, and its finalizer registers it again.
    /// </summary>
    private sealed unsafe class Trimmer(delegate* unmanaged<nuint, int> trim)
    {
        ~Trimmer()
        {
            trim(0);
            GC.ReRegisterForFinalize(this);
        }
    }
}
