/*
 * Puts together the boxes, colliders and listeners of devices and grenades on a scene object that
 * the caller hands in. Parts that a listener has to move or switch are built first and given to it
 * as it is made. Nothing works or flies yet after that: this takes Device.Begin or Grenade.Throw.
 */
using Engine.Physics;
using Engine.Scenes;

namespace Legacy.Arcade.Match;

/// <summary>Builds what players put down or throw.</summary>
internal static class DeviceModels
{
    private const uint Steel = 0x8A97A0;
    private const uint DarkSteel = 0x343C44;

    public static void AddSentry(SceneObject device)
    {
        foreach (var (x, z) in ((float, float)[])[(-0.22f, -0.18f), (0.22f, -0.18f), (0, 0.26f)])
        {
            device.AddBox("SentryLeg", new(x, 0.2f, z), new(0.05f, 0.4f, 0.05f), DarkSteel);
        }

        device.AddBox("SentryPost", new(0, 0.45f, 0), new(0.1f, 0.3f, 0.1f), Steel);
        // The head is a child of its own, so that SentryGun can turn body, barrel, eye and muzzle
        // together while legs and post stay as they are.
        var head = device.AddChild("SentryHead");
        head.Transform.LocalPosition = new(0, 0.68f, 0);
        head.AddBox("SentryBody", default, new(0.22f, 0.2f, 0.34f), 0xE07820);
        head.AddBox("SentryBarrel", new(0, 0.02f, 0.32f), new(0.05f, 0.05f, 0.36f), DarkSteel);
        head.AddBox("SentryEye", new(0.08f, 0.06f, 0.18f), new(0.04f, 0.04f, 0.02f), 0xFF3020, glow: 9);
        // Reaches from the ground up to 0.84. It belongs to the device and not to the head, so it
        // does not turn with the barrel.
        AddTarget(device, new(0, 0.42f, 0), new(0.4f, 0.84f, 0.4f));
        // The barrel ends at 0.32 + 0.36 / 2 = 0.5, so the muzzle at 0.52 lies just in front of
        // it.
        device.Add(new SentryGun { _head = head.Transform, _flash = head.AddMuzzle(new(0, 0.02f, 0.52f), 0.7f) });
    }

    public static void AddMine(SceneObject device)
    {
        device.AddBox("MineBody", new(0, 0.05f, 0), new(0.26f, 0.1f, 0.16f), 0x4A5A34);
        device.AddBox("MineLamp", new(0, 0.11f, 0), new(0.05f, 0.02f, 0.05f), 0xFF3020, glow: 9);
        device.AddBox("MineBeam", new(0, 0.14f, 0), new(1.6f, 0.006f, 0.006f), 0xFF3020, glow: 5);
        // Covers the body and the lamp, but not the beam, which is 1.6 wide against 0.3 here. How
        // near an opponent may come is up to TripMine.Reach, not to the length of the beam.
        AddTarget(device, new(0, 0.07f, 0), new(0.3f, 0.14f, 0.2f));
        device.Add<TripMine>();
        device.Add<BurstWhenHit>();
    }

    public static void AddSensor(SceneObject device)
    {
        device.AddBox("SensorFoot", new(0, 0.03f, 0), new(0.3f, 0.06f, 0.3f), DarkSteel);
        device.AddBox("SensorPole", new(0, 0.4f, 0), new(0.04f, 0.7f, 0.04f), Steel);
        device.AddBox("SensorDish", new(0, 0.8f, 0), new(0.34f, 0.1f, 0.34f), Steel);
        device.AddBox("SensorLamp", new(0, 0.88f, 0), new(0.1f, 0.06f, 0.1f), 0x40E0FF, glow: 9);
        AddTarget(device, new(0, 0.45f, 0), new(0.34f, 0.9f, 0.34f));
        device.Add<Sensor>();
    }

    public static void AddArmorBag(SceneObject device)
    {
        device.AddBox("BagBody", new(0, 0.16f, 0), new(0.7f, 0.32f, 0.36f), 0x2A4C78);
        device.AddBox("BagStrap", new(0, 0.33f, 0), new(0.3f, 0.04f, 0.06f), DarkSteel);
        // Half the depth of the body is 0.18, so a sign 0.01 thick at -0.185 lies right on its
        // face.
        device.AddBox("BagSign", new(0, 0.18f, -0.185f), new(0.16f, 0.16f, 0.01f), 0x9FE8FF, glow: 3);
        device.Add<ArmorBag>();
    }

    public static void AddCrate(SceneObject device)
    {
        device.AddBox("CrateBody", new(0, 0.17f, 0), new(0.56f, 0.34f, 0.36f), 0x6A7A3C);
        device.AddBox("CrateSign", new(0, 0.18f, -0.185f), new(0.3f, 0.08f, 0.01f), 0xFFD24A, glow: 3);
        device.Add<AmmoCrate>();
    }

    public static void AddHealPad(SceneObject device)
    {
        device.AddBox("PadBody", new(0, 0.03f, 0), new(1.3f, 0.06f, 1.3f), 0x30343C);
        device.AddBox("PadCross", new(0, 0.065f, 0), new(0.9f, 0.02f, 0.26f), 0x40FF90, glow: 6);
        device.AddBox("PadCross", new(0, 0.065f, 0), new(0.26f, 0.02f, 0.9f), 0x40FF90, glow: 6);
        device.Add<HealPad>();
    }

    public static void AddDecoy(SceneObject device)
    {
        // Both vests are built, and Decoy shows the one that fits its side.
        var (red, blue) = ArcadeBody.AddFigure(device);
        device.Add(new Decoy { _redVest = red, _blueVest = blue });
    }

    public static void AddFragGrenade(SceneObject thrown) => AddGrenade(thrown, 0x4A5A34, isFlash: false);

    public static void AddFlashGrenade(SceneObject thrown) => AddGrenade(thrown, 0xC8D0D8, isFlash: true);

    /// <summary>
    /// The flag chooses only how the burst looks. Whether it hurts or blinds depends on the damage
    /// given to Grenade.Throw, so the two must agree: 0 for a flash, more for splinters.
    /// </summary>
    private static void AddGrenade(SceneObject thrown, uint color, bool isFlash)
    {
        thrown.AddBox("GrenadeBody", default, new(0.09f, 0.13f, 0.09f), color);
        thrown.AddBox("GrenadeLamp", new(0, 0.08f, 0), new(0.03f, 0.03f, 0.03f), 0xFF3020, glow: 9);
        thrown.Add<Grenade>();
        thrown.Add(new BurstWhenHit { _isFlash = isFlash });
    }

    /// <summary>What shots can hit. Nobody stumbles over it.</summary>
    private static void AddTarget(SceneObject device, Vector3 center, Vector3 size) =>
        device.Add(new BoxCollider { Center = center, Size = size });
}
