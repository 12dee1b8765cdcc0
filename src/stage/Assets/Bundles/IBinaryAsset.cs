namespace Stage;

/// <summary>An asset whose binary data (pixels, vertices, samples) is stored in a file separate from its serialized fields.</summary>
internal interface IBinaryAsset
{
    byte[] ToBytes();

    /// <summary>Called once, after the fields are deserialized, on any thread.</summary>
    /// <param name="read">Can be called again later, so that the asset does not have to keep the bytes in memory.</param>
    void ReadFrom(Func<byte[]> read);

    /// <summary>Does decoding work on a pool thread that would otherwise delay the first use.</summary>
    void Unpack() { }
}
