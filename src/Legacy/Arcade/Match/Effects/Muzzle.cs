using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Effects;

namespace Legacy.Arcade.Match;

internal static class Muzzle
{
    /// <summary>Flames and a light before a barrel, for a moment with each shot.</summary>
    public static MuzzleFlash AddMuzzle(this SceneObject gun, Vector3 place, float size = 1)
    {
        var muzzle = gun.AddChild("Muzzle");
        muzzle.Transform.LocalPosition = place;
        muzzle.AddBox("Flame", new(0, 0, 0.08f * size), new Vector3(0.08f, 0.03f, 0.2f) * size, 0xFFC860, glow: 12);
        muzzle.AddBox("Flame", new(0, 0, 0.06f * size), new Vector3(0.12f, 0.06f, 0.12f) * size, 0xFFE0A0, glow: 12);
        var light = muzzle.Add(new Light { Color = Color.Hex(0xFFC070) });
        var flash = new MuzzleFlash { m_FlashDuration = 0.07f };
        flash.m_MuzzleFlashLights.Add(new() { m_Light = light, m_InitialIntensity = 5 });
        return muzzle.Add(flash);
    }
}
