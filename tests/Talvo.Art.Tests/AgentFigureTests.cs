using Talvo.Art.Figures.Agents;

namespace Talvo.Art.Tests;

public class AgentFigureTests
{
    [Theory]
    [InlineData(false, 5_000)]
    [InlineData(true, 19_000)]
    public void An_agent_keeps_to_its_triangles_and_hangs_wholly_on_its_joints(bool isFine, int mostTriangles)
    {
        var agent = AgentFigure.Make(new AgentLook(), isFine);

        Assert.InRange(agent.Triangles.Length / 3, mostTriangles * 9 / 10, mostTriangles);
        Assert.All(agent.BoneWeights, weights => Assert.Equal(1, weights.X + weights.Y + weights.Z + weights.W, 0.001f));
        Assert.All(agent.Normals, normal => Assert.Equal(1, normal.Length(), 0.001f));
    }
}
