namespace Talvo.Track;

public static class SegmentUtils
{
    /// <summary>Copies that can be filtered without touching the originals.</summary>
    public static HashSet<SegmentGroup> CopySegmentGroupHashSet(IEnumerable<SegmentGroup> groups) =>
        [
            .. groups.Select(group => new SegmentGroup(group)
            {
                RoadDescriptorIds = [.. group.RoadDescriptorIds],
                SchemeIds = [.. group.SchemeIds],
            }),
        ];
}
