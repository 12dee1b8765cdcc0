namespace Stage;

/// <summary>An asset whose binary data (pixels, vertices, samples) is stored in a file separate from its serialized fields.</summary>
internal interface IBinaryAsset
{
    byte[] ToBytes();

    /// <summary>Called once, after the fields are deserialized, on any thread.</summary>
    /// <param name="readAgain">Reads the same bytes again later, so the asset does not have to keep them in memory.</param>
    void ReadFrom(byte[] bytes, Func<byte[]> readAgain);

    /// <summary>Does decoding work on a pool thread that would otherwise delay the first use.</summary>
    void Unpack() { }
}
