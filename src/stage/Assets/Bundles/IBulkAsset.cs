namespace Stage;

/// <summary>An asset whose bulk (pixels, corners, samples) lies in a file of its own beside its stored fields.</summary>
internal interface IBulkAsset
{
    byte[] ToBytes();

    /// <summary>Comes once, after the fields are in place. Any thread.</summary>
    void ReadFrom(byte[] bytes);

    /// <summary>Does now, on a pool thread, what its first use would have to wait for.</summary>
    void Unpack() { }
}
