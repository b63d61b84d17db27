using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Takes a card away early: soon after the player has tried all its controls, and at once when its objective is done.</summary>
public sealed class CloseCardWhenLearnt : Component
{
    private const float LeastSeconds = 3;

    [AutoGet]
    internal DisplayInterstitialOnTrigger _card = null!;

    /// <summary>The lessons, each with the actions of which any one will do.</summary>
    [Serialized]
    internal int[][] _lessons = [];

    private int _triedBits;
    private float _secondsShown;

    protected override void OnEnable() => (_triedBits, _secondsShown) = (0, 0);

    protected override void Update()
    {
        // Clicks in a menu are no shots.
        if (_card.IsCovered)
        {
            return;
        }

        _secondsShown += Clock.DeltaTime;
        for (var lesson = 0; lesson < _lessons.Length; lesson++)
        {
            foreach (var action in _lessons[lesson])
            {
                _triedBits |= Application.Controls[action].Value != 0 ? 1 << lesson : 0;
            }
        }

        var isLearnt = _lessons is not [] && _triedBits == (1 << _lessons.Length) - 1 && _secondsShown > LeastSeconds;
        if (isLearnt || _card._levelObjective is { IsComplete: true })
        {
            _card.HideInterstitial();
        }
    }
}
