using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A striped mooring post with a golden ball on top. Street level is y = 0; the base is under water.</summary>
public static class MooringPost
{
    private const float Foot = -1.4f;
    private const int Stripes = 8;

    public static MeshBuilder Build(Color stripe, float height = 3.4f)
    {
        var post = new MeshBuilder();
        for (var i = 0; i < Stripes; i++)
        {
            var (low, high) = (Foot + i * height / Stripes, Foot + (i + 1) * height / Stripes);
            post.AddLathe([new(0.115f, low), new(0.115f, high)], 5, i % 2 == 0 ? stripe : Color.White);
        }
        post.AddBall(new(0, Foot + height + 0.08f, 0), new(0.15f), StreetColors.Gold, 5, 3);
        return post;
    }
}
