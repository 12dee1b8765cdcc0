/*
 * Builds every agent of the roster in each of its three models and checks that it uses 80 to 100 %
 * of the model's triangle budget, that the bone weights of each vertex sum to 1 and that normals
 * have unit length.
 */
using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents;

namespace Talvo.Content.Tests.Agents;

public class AgentFigureTests
{
    [Theory]
    [InlineData(AgentModel.Run, 5_000)]
    [InlineData(AgentModel.Cinematic, 6_100)]
    [InlineData(AgentModel.Menu, 19_000)]
    public void Every_agent_stays_within_its_triangle_budget_and_is_fully_skinned(AgentModel model, int maxTriangles) =>
        Assert.All(
            AgentRoster.All.Select(agent => AgentFigure.Make(agent.Look, model)),
            agent =>
            {
                // Three indices make a triangle. For the cinematic model, 4,880 to 6,100 triangles
                // pass.
                Assert.InRange(agent.Triangles.Length / 3, maxTriangles * 8 / 10, maxTriangles);
                Assert.All(agent.BoneWeights, weights => Assert.Equal(1, weights.X + weights.Y + weights.Z + weights.W, 0.001f));
                Assert.All(agent.Normals, normal => Assert.Equal(1, normal.Length(), 0.001f));
            }
        );
}
