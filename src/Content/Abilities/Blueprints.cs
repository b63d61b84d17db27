using Content.Baking;
using Content.Stats;
using Engine.Net;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Abilities;

/// <summary>The light in which a thing stands where it may be set up, by the name of its ability.</summary>
[Package("Abilities")]
internal static class Blueprints
{
    private static readonly Material Light = new("Blueprint", Shaders.Transparent);

    public static IReadOnlyDictionary<string, Entry<DeployableBlueprint>> All { get; } =
        DeployableSheets.All.Keys.ToDictionary(
            name => name,
            name => new Entry<DeployableBlueprint>(() => Build(name), $"{name}Blueprint")
        );

    private static DeployableBlueprint Build(string name)
    {
        var root = Gadgets.Build(name);
        root.Name = $"{name}Blueprint";
        var renderer = root.Require<MeshRenderer>();
        (renderer.SharedMaterials, renderer.CastsShadows) = ([Light], false);
        root.Add<NetworkObject>();
        root.Add<NetworkTransform>();
        var (size, reach) = name switch
        {
            "ListeningPin" => (new Vector3(0.08f, 0.06f, 0.08f), 0f),
            "RallyFlag" => (new Vector3(0.2f, 1.6f, 0.2f), 0.06f),
            "DoorWarden" => (new Vector3(0.5f, 0.8f, 0.5f), 0.2f),
            "ListeningPost" => (new Vector3(0.3f, 0.7f, 0.3f), 0.12f),
            _ => (new Vector3(0.4f, 0.25f, 0.25f), 0.14f),
        };
        return root.Add(
            new DeployableBlueprint
            {
                _deployableTemplate = Deployed.All[name].Value,
                _renderers = [renderer],
                _canBePlaceOnWalls = name == "ListeningPin",
                _layerMaskToCheckForPlacement = LayerMaskCache.DefaultLayerMask,
                _layerMaskToCheckForVolumeOverlap = LayerMaskCache.AICollisionLayerMask,
                _boxCheckForVolumeOverlap = new(new(0, 0.06f + size.Y / 2, 0), size),
                _sphereChecksForPlacement =
                [
                    .. new[] { new Vector2(-1, 0), new(1, 0), new(0, -1), new(0, 1) }.Select(
                        way => new DeployableBlueprint.SphereCheck(reach * new Vector3(way.X, 0, way.Y), 0.03f)
                    ),
                ],
            }
        );
    }
}
