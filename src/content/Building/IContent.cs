namespace Talvo.Content.Building;

/// <summary>
/// Something authored: templates, scenes, catalogs, pictures, sounds. The builder finds each class that implements this,
/// makes one object of it and calls it once. There is nothing to register.
/// <code>
/// internal sealed class Crates : IContent
/// {
///     public async Task AddTo(ContentBuilder content)
///     {
///         var meshes = await content.Make("Building crates", ["small", "large"], CrateMesh.Make);     // expensive: on all cores
///         var kit = await content.Of&lt;LagoonMaterials&gt;();                                           // what another class has made
///
///         var crate = SceneObject.Template("LO_Crate");
///         crate.Add&lt;BoxCollider&gt;().Size = new(1, 1, 1);
///         crate.Add&lt;MeshRenderer&gt;().SharedMesh = meshes[0];
///         crate.Get&lt;MeshRenderer&gt;()!.SharedMaterial = kit.Wood;
///         content.Bundle("lagoon").Add(crate);
///     }
/// }
/// </code>
/// Its entry is a line in the folder Catalogs: <c>Obstacle("LO_Crate")</c>.
/// Set fields and properties of the real components; what is stored of them is told at StoredFields. Meshes, materials and
/// pictures that something refers to come along by themselves, so only what code loads by name needs adding.
/// Two things that refer to the same object find the same one in the game.
/// </summary>
internal interface IContent
{
    Task AddTo(ContentBuilder content);
}
