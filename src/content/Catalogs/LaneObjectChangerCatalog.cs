using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class LaneObjectChangerCatalog : Catalog<LaneObjectChangerDatabase, LaneObjectChangerData>
{
    protected override LaneObjectChangerData[] Entries => [];
}
