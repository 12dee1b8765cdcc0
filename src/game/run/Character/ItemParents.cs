using Stage;

namespace Talvo.Character;

/// <summary>The places of a model where things are worn.</summary>
public class ItemParents : Script
{
    public Transform? Weapon;
    public Transform? JetPack;
    public Transform? Hoverboard;
}
