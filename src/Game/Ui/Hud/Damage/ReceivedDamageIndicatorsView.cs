/*
 * Draws one arc for each recent hit received, turned towards its source and faded by its age.
 * Render first makes the number of arcs equal to the number of hits, then sets each arc from the
 * hit of the same index. The arcs are borrowed from a pool, which Inject has to fetch before the
 * first Render.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>An arc towards the source of each recent hit. Up is ahead.</summary>
public sealed class ReceivedDamageIndicatorsView : Component
{
    /// <summary>
    /// The arcs now on loan from the pool. An arc belongs to an index and not to a hit, so it may
    /// show another hit in the next frame.
    /// </summary>
    private readonly List<TemplateInstancePool<Image>.Releaser> _indicatorInstances = [];

    /// <summary>The arc of one hit. It lies to the right of its pivot, about which it is turned.</summary>
    [Serialized]
    internal Image _indicatorTemplate = null!;

    /// <summary>The arc's opacity, by the hit's age from 0 to 1.</summary>
    [Serialized]
    internal Curve _fadeCurve = new();

    [Serialized]
    internal int _damageIndicatorsWarmQuantity = 20;

    private TemplateInstancePool<Image> _receivedDamageIndicatorPool = null!;

    public void Render(in DamageReceiver.SimulationOutput output)
    {
        var hits = output.ReceivedDamageRenderOutputs;
        Keep(hits.Count);
        for (var index = 0; index < hits.Count; index++)
        {
            var indicator = _indicatorInstances[index].Instance;
            indicator.Alpha = _fadeCurve.Evaluate(hits[index].NormalizedTimeSinceReceived);
            var turn = Quaternion.CreateFromAxisAngle(
                Vector3.UnitZ,
                float.DegreesToRadians(hits[index].IndicatorAngle)
            );
            // An arc that cannot be seen is not turned. Once its opacity is above 0 it is turned
            // in the same pass, so it does not show an old direction.
            if (indicator.Alpha > 0 && indicator.Transform.LocalRotation != turn)
            {
                indicator.Transform.LocalRotation = turn;
            }
        }
    }

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot)
    {
        _receivedDamageIndicatorPool = objectPoolRoot.GetPool(_indicatorTemplate, inject: false);
        // Takes the arcs, 20 by default, and gives them back at once, so that they are made now
        // and not when the first hits land.
        Keep(_damageIndicatorsWarmQuantity);
        Keep(0);
    }

    private void Keep(int count)
    {
        while (_indicatorInstances.Count < count)
        {
            _indicatorInstances.Add(_receivedDamageIndicatorPool.Acquire());
            _indicatorInstances[^1].Instance.Transform.SetParentWithLocalIdentity(Transform);
        }

        while (_indicatorInstances.Count > count)
        {
            // Released before it leaves the list, which holds the handle needed to give it back.
            _indicatorInstances[^1].Release();
            _indicatorInstances.RemoveAt(_indicatorInstances.Count - 1);
        }
    }
}
