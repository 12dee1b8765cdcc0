/*
 * Builds the default agent in its coarse and its fine form and checks that it uses 90 to 100 % of
 * its triangle budget, that the four bone weights of each vertex sum to 1 and that its normals
 * have unit length.
 */
using Talvo.Art.Figures.Agents;

namespace Talvo.Art.Tests;

public class AgentFigureTests
{
    [Theory]
    [InlineData(false, 5_000)]
    [InlineData(true, 19_000)]
    public void An_agent_stays_within_its_triangle_budget_and_is_fully_skinned(bool isFine, int maxTriangles)
    {
        var agent = AgentFigure.Make(new AgentLook(), isFine);

        Assert.InRange(agent.Triangles.Length / 3, maxTriangles * 9 / 10, maxTriangles);
        Assert.All(agent.BoneWeights, weights => Assert.Equal(1, weights.X + weights.Y + weights.Z + weights.W, 0.001f));
        Assert.All(agent.Normals, normal => Assert.Equal(1, normal.Length(), 0.001f));
    }
}
