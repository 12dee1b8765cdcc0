namespace Talvo.GameMode;

/// <summary>What a run is played for.</summary>
public class GmBase;
