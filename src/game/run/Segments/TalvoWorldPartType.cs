using Talvo.Data;

namespace Talvo.Track;

/// <summary>The track of a sub-environment. Equal by id.</summary>
public class TalvoWorldPartType(SubEnvironment subEnvironment) : WorldPartType
{
    public uint Id { get; set; } = (uint)subEnvironment;

    public override bool Equals(object? other) => other?.GetType() == GetType() && ((TalvoWorldPartType)other).Id == Id;

    public override int GetHashCode() => Id.GetHashCode();
}
