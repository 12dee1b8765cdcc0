namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddHair()
    {
        var hairdo = _look.Hairdo;
        var hair = OnHead(hairdo.Shape);
        var shade = _look.Hair.Mix(_look.Skin, 0.10f).Times(0.74f);
        AddSolid(
            hair,
            Wears(Accessories.BowlerHat) ? Pick(360, 1400) : Pick(620, 2600),
            point => _look.Hair.Mix(shade, SmoothRamp.Between(0, 0.016f, hairdo.Locks(ToHead(point)))),
            WithHead,
            0.0125f,
            0.007f
        );
        // Partings are strips, because they are thinner than the mesh resolution.
        foreach (var (from, to) in hairdo.Partings)
        {
            AddOnHead(hair, -1, (1, 1), (9, 24), along => Edge(along, -1), along => Edge(along, 1), 0.0035f, _look.Hair.Times(0.55f));

            Vector2 Edge(float along, int side)
            {
                var place = Vector2.Lerp(from, to, along);
                return FromHead(place.X + side * 0.0045f * (1 - along * 0.8f), place.Y);
            }
        }
    }
}
