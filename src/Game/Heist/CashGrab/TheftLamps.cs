/*
 * Lights a robbed team's lamps when a safe calls Light after a drop in its cash, having found this
 * component through the locator that Announce fills, and lets Update put out each lamp at its own
 * deadline.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Tells whoever is elsewhere whose safe is being emptied: its lamps burn until a while after the last theft.</summary>
public sealed class TheftLamps : Component
{
    private const float LitSeconds = 10;

    [Serialized]
    internal Lamp[] _lamps = [];

    public void Light(NetworkTeamId robbed)
    {
        foreach (var lamp in _lamps)
        {
            if (lamp.Team == robbed.Id)
            {
                // Each theft moves the deadline on: after thefts at 100 and 104 seconds the lamp
                // burns until 114, not 110.
                lamp.LitUntil = Clock.Time + LitSeconds;
                lamp.Lit.IsActive = true;
            }
        }
    }

    protected override void Update()
    {
        foreach (var lamp in _lamps)
        {
            if (lamp.Lit.IsActive && Clock.Time >= lamp.LitUntil)
            {
                lamp.Lit.IsActive = false;
            }
        }
    }

    [Inject]
    private void Announce(Locator<TheftLamps> locator) => locator.SetInstance(this);

    [Serializable]
    internal sealed class Lamp
    {
        public int Team;
        public SceneObject Lit = null!;
        internal float LitUntil;
    }
}
