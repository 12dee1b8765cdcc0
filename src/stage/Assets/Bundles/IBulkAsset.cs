namespace Stage;

/// <summary>An asset whose bulk (pixels, corners, samples) lies in a file of its own beside its stored fields.</summary>
internal interface IBulkAsset
{
    byte[] ToBytes();

    /// <summary>Comes once, after the fields are in place. Decode when the content is first needed: many assets are loaded only for their sizes.</summary>
    void ReadFrom(byte[] bytes);
}
