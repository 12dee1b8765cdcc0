using Talvo.Data;

namespace Talvo.Track;

/// <summary>Identifies the world parts of a sub-environment. Compared by id.</summary>
public class TalvoWorldPartType(SubEnvironment subEnvironment) : WorldPartType
{
    public uint Id { get; set; } = (uint)subEnvironment;

    public override bool Equals(object? other) => other?.GetType() == GetType() && ((TalvoWorldPartType)other).Id == Id;

    public override int GetHashCode() => Id.GetHashCode();
}
