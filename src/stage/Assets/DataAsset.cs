namespace Stage;

/// <summary>Plain authored data with a name of its own: a catalog, settings.</summary>
public abstract class DataAsset : StageObject;
