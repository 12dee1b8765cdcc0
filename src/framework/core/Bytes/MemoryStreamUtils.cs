namespace Korvat.Utils;

public static class MemoryStreamUtils
{
    public static void Clear(this MemoryStream stream) => stream.SetLength(0);

    public static long Remaining(this MemoryStream stream) => stream.Length - stream.Position;
}
