using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class BossCatalog : ItemCatalog<BossModeDataBase, BossModeData, BossType>
{
    protected override BossModeData[] Entries => [];
}
