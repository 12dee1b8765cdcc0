namespace Stage;

/// <summary>An asset whose binary data (pixels, vertices, samples) is stored in a file separate from its serialized fields.</summary>
internal interface IBinaryAsset
{
    byte[] ToBytes();

    /// <summary>Called once, after the fields are deserialized, on any thread.</summary>
    void ReadFrom(byte[] bytes);

    /// <summary>Does decoding work on a pool thread that would otherwise delay the first use.</summary>
    void Unpack() { }
}
