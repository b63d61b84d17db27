/*
 * Builds a jukebox out of boxes and runs the music of the arcade from it. MusicBox assembles the
 * object and hands its five bars to the component. Awake sets up the mixer, the source, the
 * pieces, the manager and the loader, and a routine switches the manager on when the loader is
 * done. Update reads the volume of the source in each frame to stretch the bars.
 */
using Engine.Async;
using Engine.Audio;
using Engine.Content;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Sound;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>Brings the arcade its music, calm or for a fight, and shows by its bars how loud that is.</summary>
public sealed class Jukebox : Component
{
    [Serialized]
    internal List<Transform> _bars = [];

    private AudioSource _source = null!;

    [Corner(x: 20.9f, z: 8, yaw: 90)]
    public static void MusicBox(SceneObject corner)
    {
        corner.AddBox("JukeboxBody", new(0, 0.8f, 0), new(0.9f, 1.6f, 0.6f), 0x5A2A1E);
        corner.AddBox("JukeboxArch", new(0, 1.62f, -0.02f), new(0.8f, 0.08f, 0.6f), 0xFFB040, glow: 3);
        var record = corner.AddChild("JukeboxRecord");
        record.Transform.LocalPosition = new(0, 1.42f, -0.31f);
        record.AddBox("Record", default, new(0.2f, 0.2f, 0.02f), 0xFFD24A);
        record.AddBox("RecordLabel", new(0.03f, 0, -0.012f), new(0.08f, 0.08f, 0.01f), 0xFF5A3C, glow: 2);
        record.Add<AutoRotate>();
        var jukebox = corner.Add(new Jukebox());
        // Steps of 0.15 from -0.3 put the third bar at x = 0 and the fifth at 0.3, so the row is
        // centred.
        for (var i = 0; i < 5; i++)
        {
            var bar = corner.AddBox(
                "JukeboxBar",
                new(-0.3f + i * 0.15f, 0.9f, -0.32f),
                new(0.08f, 1, 0.02f),
                0x40E0FF,
                3
            );
            jukebox._bars.Add(bar.Transform);
        }
    }

    protected override void Awake()
    {
        // A mixer that is already registered under this name is kept.
        if (Resources.Current.Load<AudioMixer>(AudioMixerController.ResourceName) is null)
        {
            Resources.Current.Add(AudioMixerController.ResourceName, OlderMixer.Build());
        }

        _source = SceneObject.Add<AudioSource>();
        ArcadeMusic.Install();
        // Stays disabled until PlayOnceLoaded sees the loader finished, so that it doesn't start
        // without its pieces.
        var music = SceneObject.Add(new MusicManager { Enabled = false });
        var loader = SceneObject.Add(
            new ResourceLoader_MusicManager
            {
                m_ResourcesToLoad =
                [
                    .. ArcadeMusic.Pieces.Select(piece => new ResourceLoader_MusicManager.ResourcesToLoad
                    {
                        m_AssetBundle = piece.Path.Replace('/', '-'),
                        m_MusicType = piece.Use,
                    }),
                ],
            }
        );
        StartRoutine(PlayOnceLoaded());

        IEnumerable<Wait> PlayOnceLoaded()
        {
            yield return Wait.While(() => loader.m_LoadingState != ResourceLoader_MusicManager.LoadingState.Loaded);
            music.Enabled = true;
        }
    }

    protected override void Update()
    {
        for (var i = 0; i < _bars.Count; i++)
        {
            // The swing stays between 0.1 and 0.9, so a bar is 0.2 to 1 high at volume 1 and rests
            // at 0.1 at volume 0. The index changes both speed and phase, which keeps the bars out
            // of step.
            var swing = 0.5f + 0.4f * MathF.Sin(Clock.Time * (3 + i) + i);
            _bars[i].LocalScale = new(1, 0.1f + _source.Volume * swing, 1);
        }
    }
}
