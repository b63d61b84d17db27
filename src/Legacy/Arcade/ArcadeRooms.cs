using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Rooms;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Arcade;

/// <summary>
/// Makes the arcade's rooms <see cref="Sector"/>s, so that they are there only while somebody can see them.
/// </summary>
public static class ArcadeRooms
{
    /// <summary>Rooms meet in the middle of the wall between them.</summary>
    private const float HalfWall = 0.31f;

    /// <summary>From here on a door opens for whoever comes.</summary>
    private const float Doorstep = 1.2f;

    private const uint Steel = 0x8A97A0;

    /// <param name="level">Asleep, with all its things in it.</param>
    /// <param name="hasDoors">
    /// Whether a door stands in each way between two rooms. Ways without one are open while they are in sight.
    /// </param>
    public static void Wire(SceneObject level, bool hasDoors = true)
    {
        var sectors = ArcadePlan.Rooms.ToDictionary(room => room, room => AddSector(level.Find(room.Name)!, room));
        foreach (var doorway in ArcadePlan.Doorways)
        {
            var reach = doorway.Bounds.Expanded(0.1f);
            var beside = sectors.Where(pair => pair.Key.Bounds.Intersects(reach)).Select(pair => pair.Value).ToList();
            if (beside is [var one, var other])
            {
                var portal = hasDoors ? AddDoor(level, doorway) : AddWay(level, doorway);
                one.AddConnection(other, portal);
                other.AddConnection(one, portal);
            }
        }
    }

    private static Sector AddSector(SceneObject room, ArcadeRoom plan)
    {
        var renderers = room.GetAllInChildren<Renderer>(includeInactive: true).Where(renderer => renderer.Enabled);
        var signs = room.GetAllInChildren<Sign>(includeInactive: true);
        var sector = new Sector { m_LayerMask = PhysX.LayerMask.SectorSystem };
        sector.m_MeshRenderers[(int)LOD.Always].m_MeshRenderers.AddRange(renderers);
        sector.m_OtherComponents[(int)LOD.Always].m_Objects.AddRange(signs);

        var area = room.AddChild("Sector");
        area.Transform.LocalPosition = plan.Bounds.Center;
        area.Add(new BoxCollider { Size = plan.Bounds.Expanded(HalfWall).Size, IsTrigger = true });
        return area.Add(sector);
    }

    /// <summary>Its shape has nothing to be painted with, but cameras look for it like for any other.</summary>
    private static Portal AddWay(SceneObject level, ArcadeDoorway doorway)
    {
        var shape = level.AddBox(doorway.Name, doorway.Bounds.Center, doorway.Bounds.Size, Steel);
        (shape.SharedMaterials, shape.CastsShadows) = ([], false);
        var portal = shape.SceneObject.Add(new Portal { m_LayerMask = PhysX.LayerMask.SectorSystem });
        shape.SceneObject.Add<WayInSight>();
        return portal;
    }

    private static Portal AddDoor(SceneObject level, ArcadeDoorway doorway)
    {
        var (center, size) = (doorway.Bounds.Center, doorway.Bounds.Size);
        var leaf = level.AddBox(
            "DoorLeaf",
            center,
            size * (size.Y < 1 ? new(1, 0.2f, 1) : new Vector3(0.2f, 1, 1)),
            Steel
        );
        leaf.SceneObject.Add(new BoxCollider { Size = leaf.Mesh!.Bounds.Size });

        // The portal takes its size from a shape that nobody sees.
        var sensor = level.AddBox(doorway.Name, center, size + new Vector3(2 * Doorstep), Steel);
        sensor.Enabled = false;
        var portal = new Portal { m_LayerMask = PhysX.LayerMask.SectorSystem };
        sensor.SceneObject.Add(new OcclusionPortal { Size = size });
        sensor.SceneObject.Add(
            new SlidingDoor
            {
                _portal = portal,
                _leaf = leaf.Transform,
                _way = size.Z,
            }
        );
        return sensor.SceneObject.Add(portal);
    }
}
