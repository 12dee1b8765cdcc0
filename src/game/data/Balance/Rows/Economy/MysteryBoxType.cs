namespace Talvo.Balance.Data;

/// <summary>
/// The type byte of a mystery box id, which says where the box comes from. The box ids are in <see cref="Definitions.MysteryBoxType"/>.
/// </summary>
public enum MysteryBoxType
{
    Shop = 1,
    SpecialOffer = 2,
    DropBox = 3,
    Tutorial = 4,
}
