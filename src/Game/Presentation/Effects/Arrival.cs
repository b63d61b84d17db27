using Engine.Audio;
using Engine.Net;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Whoever joins finds what has come about before him as it is by now: it does not happen anew for him.</summary>
[TickAfter(typeof(SwitchInTurnOnNetworkValueChanged))]
public sealed class Arrival : SimulationBehaviour
{
    /// <summary>The first frame of a client, which has just been told of all that at once.</summary>
    protected override void Render()
    {
        PauseRendering();
        if (HasStateAuthority)
        {
            return;
        }

        var scenes = Application.Scenes;
        scenes.FindAll<MovingParts>().ForEach(static parts => parts.Finish());
        foreach (var sound in scenes.FindAll<AudioSource>())
        {
            if (sound is { PlayOnAwake: true, Loop: false })
            {
                sound.Stop();
            }
        }

        foreach (var cloud in scenes.FindAll<ParticleSystem>())
        {
            if (cloud.Settings is { PlaysOnAwake: true, Loops: false })
            {
                cloud.Stop(withChildren: false);
                cloud.Clear(withChildren: false);
            }
        }
    }
}
