/*
 * Builds a row of poster frames, a looping sound source and a frieze, and lists in one data
 * manager which bundle belongs to which material or source. The bundles are only named here; Awake
 * installs them.
 */
using Engine.Audio;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>Three frames, empty at first. Their posters and the light over them come from the packaged content.</summary>
public sealed class PosterWall : Component
{
    private const float Width = 0.9f;
    private const float Height = 1.35f;

    [Corner(x: 3.7f, z: 0.3f, yaw: 180)]
    public static void Posters(SceneObject corner)
    {
        var data = new AssetBundlesSceneDataManager();
        for (var index = 0; index < ArcadeBundles.Posters; index++)
        {
            // Centres three frames on the corner, at x = -1.3, 0 and 1.3.
            var center = new Vector3((index - 1) * 1.3f, 1.7f, 0.2f);
            corner.AddBox("PosterFrame", center, new(Width + 0.1f, Height + 0.1f, 0.06f), 0x16181E);
            var poster = corner.AddChild("Poster");
            // The frame's front is 0.03 before its centre, so the print lies 0.01 clear of it.
            poster.Transform.LocalPosition = center - new Vector3(0, 0, 0.04f);
            // Each poster needs a material of its own, because its bundle is tied to that
            // material; a shared one could not hold different pictures.
            var print = new Material("Poster") { Roughness = 0.4f, EmissionColor = Color.White };
            poster.Add(new MeshRenderer { Mesh = Props.Sheet(new(Width, Height)), SharedMaterials = [print] });
            data.m_TextureBundles.Add(
                new()
                {
                    m_BundleName = ArcadeBundles.PosterAt(index),
                    m_MaterialAndShaderInfo = [new() { m_Material = print, m_PropertyName = Material.AlbedoName }],
                }
            );
        }

        var hum = corner.Add(
            new AudioSource
            {
                Loop = true,
                PlayOnAwake = true,
                SpatialBlend = 1,
                MinDistance = 1,
                MaxDistance = 8,
            }
        );
        data.m_AudioClipBundles.Add(new() { m_BundleName = ArcadeMusic.HumBundle, m_AudioSource = [hum] });
        Frieze.Add(corner, new(0, 2.9f, 0.26f), data);
        // Comes before the data manager, so that the bundles can be installed before they are
        // looked for.
        corner.Add<PosterWall>();
        corner.Add(data);
    }

    protected override void Awake() => ArcadeBundles.Install();
}
