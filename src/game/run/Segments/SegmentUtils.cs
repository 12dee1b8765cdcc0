namespace Talvo.Track;

public static class SegmentUtils
{
    /// <summary>Deep-copies the groups so that they can be filtered.</summary>
    public static HashSet<SegmentGroup> CopySegmentGroupHashSet(IEnumerable<SegmentGroup> groups) =>
        [
            .. groups.Select(group => new SegmentGroup(group)
            {
                RoadDescriptorIds = [.. group.RoadDescriptorIds],
                SchemeIds = [.. group.SchemeIds],
            }),
        ];
}
