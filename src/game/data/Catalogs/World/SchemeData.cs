using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A text asset that places lane objects on a road.</summary>
[Authored]
public class SchemeData
{
    public AssetData SchemeText = new();

    /// <summary>Name shared by the schemes that place the same lane objects on different road types.</summary>
    public string Layout = "";
    public RoadType RoadType;
    public GameEnvironmentType EnvironmentType = GameEnvironmentType.Washington;
    public int Difficulty = 1;
    public bool IsRewarding;
}
