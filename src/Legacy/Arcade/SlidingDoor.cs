/*
 * Slides a door leaf by the number of visitors in a portal's trigger, and keeps the portal open
 * while the leaf is not shut. The trigger events only count and open; Update moves the leaf and
 * closes the portal.
 */
using Engine.Content;
using Engine.Scenes;
using Legacy.Rooms;

namespace Legacy.Arcade;

/// <summary>Opens for whoever stands before it. The rooms behind it are seen until it has shut again.</summary>
public sealed class SlidingDoor : Component
{
    private const float Speed = 2.5f;

    [Serialized]
    internal Portal _portal = null!;

    [Serialized]
    internal Transform _leaf = null!;

    /// <summary>How far it slides, to -z.</summary>
    [Serialized]
    internal float _way;

    private int _visitors;
    private float _shutAt;

    protected override void Start()
    {
        // The leaf must stand shut at this moment, since its place is taken as the shut one.
        _shutAt = _leaf.LocalPosition.Z;
        _portal.OnTriggerEnteredEvent += _ =>
        {
            _visitors++;
            if (!_portal.InOpened())
            {
                _portal.Open();
            }
        };
        _portal.OnTriggerLeavedEvent += _ => _visitors--;
    }

    protected override void Update()
    {
        var wanted = _visitors > 0 ? _shutAt - _way : _shutAt;
        var place = _leaf.LocalPosition;
        var missing = wanted - place.Z;
        var step = Speed * Clock.DeltaTime;
        _leaf.LocalPosition = place with { Z = place.Z + Math.Clamp(missing, -step, step) };
        // Closes only in the frame whose step brings the leaf home, so the rooms behind do not
        // vanish while a gap remains.
        if (_visitors == 0 && _portal.InOpened() && Math.Abs(missing) <= step)
        {
            _portal.Close();
        }
    }
}
