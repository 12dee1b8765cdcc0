namespace Stage;

/// <summary>Base class for named data-only assets, such as catalogs and settings.</summary>
public abstract class DataAsset : StageObject;
