using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Arcade.Match;

/// <summary>Builds the furniture of a match.</summary>
internal static class FurnitureModels
{
    private const uint Steel = 0x8A97A0;
    private const uint DarkSteel = 0x343C44;

    private static readonly Material Pane = new("Pane", Shaders.Glass)
    {
        Color = new(0.7f, 0.9f, 1, 0.16f),
        Roughness = 0.05f,
    };

    private static readonly Material Field = new("Field", Shaders.Transparent) { Color = new(1, 0.25f, 0.35f, 0.14f) };

    public static void AddDoor(SceneObject door)
    {
        var leaf = door.AddChild("DoorLeaf");
        leaf.AddBox("DoorPanel", new(0, 1.2f, 0), new(1.24f, 2.4f, 0.08f), 0x5A3A24);
        leaf.AddBox("DoorWindow", new(0, 1.65f, 0), new(0.5f, 0.5f, 0.09f), 0xFFD890, glow: 0.8f);
        leaf.AddBox("DoorHandle", new(0.5f, 1.05f, 0), new(0.05f, 0.2f, 0.16f), 0xFFD24A);
        leaf.Add(new BoxCollider { Center = new(0, 1.2f, 0), Size = new(1.24f, 2.4f, 0.08f) });
        door.Add(new AutomaticDoor { _leaf = leaf.Transform });
    }

    public static void AddGlassScreen(SceneObject screen)
    {
        screen.AddBox("ScreenFoot", new(0, 0.06f, 0), new(3, 0.12f, 0.3f), DarkSteel);
        var pane = screen.AddChild("ScreenPane");
        pane.Transform.LocalPosition = new(0, 1.12f, 0);
        pane.AddBox("ScreenGlass", default, new(2.9f, 2, 0.04f), 0xFFFFFF).SharedMaterials = [Pane];
        pane.AddBox("ScreenEdge", new(0, 1.01f, 0), new(2.94f, 0.04f, 0.07f), Steel);
        pane.Add(new BoxCollider { Size = new(2.9f, 2, 0.06f) });
        screen.Add(new GlassScreen { _pane = pane });
    }

    public static void AddSodaMachine(SceneObject machine)
    {
        machine.AddBox("SodaBody", new(0, 0.95f, 0), new(0.9f, 1.9f, 0.7f), 0xB82838);
        var light = machine.AddBox("SodaFront", new(-0.1f, 1.15f, -0.36f), new(0.6f, 1.1f, 0.02f), 0x9FE8FF, glow: 3);
        machine.AddBox("SodaSlot", new(0, 0.35f, -0.36f), new(0.5f, 0.16f, 0.02f), 0x08090A);
        machine.AddSign("SODA", new(-0.1f, 1.3f, -0.38f), 0.16f, 0xB82838);
        machine.Add(new BoxCollider { Center = new(0, 0.95f, 0), Size = new(0.9f, 1.9f, 0.7f) });
        machine.Add(new SodaMachine { _light = light });
    }

    public static void AddBarrier(SceneObject barrier)
    {
        var field = barrier.AddChild("Field");
        field.AddBox("FieldLight", default, new(0.05f, 3, 2.8f), 0xFF4058).SharedMaterials = [Field];
        field.Add(new BoxCollider { Size = new(0.1f, 3, 2.8f) });
        barrier.Add(new Barrier { _field = field });
    }

    /// <summary>The bags that are left in the safe.</summary>
    public static void AddSafeContent(SceneObject content)
    {
        var bags = Enumerable
            .Range(0, Round.Bags)
            .Select(i => ArcadeLoot.AddBag(content, new(0.88f, 0.3f + 0.31f * i, 0)));
        content.Add(new BagPile { _bags = [.. bags] });
    }
}
