using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Looks;

/// <summary>Lights for one object that is seen along +z, as in a menu's preview.</summary>
internal static class StudioLights
{
    /// <summary>The share of the studio's soft light that goes with them, for <see cref="LightRig.Ambient"/>.</summary>
    public const float Ambient = 0.6f;

    /// <summary>A warm key light with shadows, and a cold and a warm rim from behind.</summary>
    public static SceneObject Create()
    {
        var lights = new SceneObject("Studio lights");
        Add(lights, "Key", new Vector3(-0.6f, 0.8f, -0.65f), 0xFFF1E0, 0.75f).CastsShadows = true;
        Add(lights, "Cold rim", new Vector3(0.75f, 0.35f, 0.7f), 0xA8C4FF, 0.9f);
        Add(lights, "Warm rim", new Vector3(-0.8f, 0.1f, 0.75f), 0xFFD2A0, 0.45f);
        return lights;
    }

    private static Light Add(SceneObject parent, string name, Vector3 from, uint color, float intensity)
    {
        var holder = parent.AddChild(name);
        holder.Transform.LocalRotation = Quaternion.LookRotation(-from);
        return holder.Add(
            new Light
            {
                Kind = LightKind.Directional,
                Color = Color.Hex(color),
                Intensity = intensity,
            }
        );
    }
}
