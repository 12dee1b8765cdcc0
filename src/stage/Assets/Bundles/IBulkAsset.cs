namespace Stage;

/// <summary>
/// An asset whose bulk (pixels, corners, samples) lies in a file of its own beside its stored fields.
/// It refers to no other asset.
/// </summary>
internal interface IBulkAsset
{
    byte[] ToBytes();

    /// <summary>Comes once, after the fields are in place, on any thread.</summary>
    void ReadFrom(byte[] bytes);

    /// <summary>Does now, on a pool thread, what its first use would have to wait for.</summary>
    void Unpack() { }
}
