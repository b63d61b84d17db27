/*
 * Turns a bound moment into a running text. Binding subscribes to the server's clock, and each
 * tick goes to Show, which either writes the span or hands over to Finish. Finish applies the
 * chosen ending once and remembers that in _isFinished, which Show clears again while there is
 * time to show. PostInject takes the same path to Finish when nothing has been bound by then.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the time that is left until a moment, by the server's clock. Until it is bound it looks finished.</summary>
public sealed class CountdownDateTimePresenter : ComponentPresenter<DateTime>, IPostInject
{
    public enum CountdownFinishedStyle
    {
        /// <summary>The countdown goes on below zero.</summary>
        Nothing = 0,
        Zero = 1,
        ReplaceText = 2,
        Hide = 3,
    }

    [AutoGet]
    internal Text _text = null!;

    /// <summary>Switched off at the end of a countdown whose text is then replaced or hidden.</summary>
    [Serialized]
    internal SceneObject? _sceneObjectToHide;

    [Serialized]
    internal CountdownFinishedStyle _countdownFinishedStyle;

    [Serialized]
    internal LocalisationKey _replaceTextKey;

    /// <summary>Shows the time since the moment instead.</summary>
    [Serialized]
    internal bool _countUpwards;

    [Inject]
    private IServerTime _serverTime = null!;

    [Inject]
    private HumanReadableTimeSpan _humanReadableTimeSpan = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    /// <summary>
    /// Keeps later ticks from applying the ending again. A rebind to a later moment clears it
    /// through Show, so that the new countdown can end as well.
    /// </summary>
    private bool _isFinished;

    public void PostInject()
    {
        if (BindingDisposable is null)
        {
            Finish();
        }
    }

    public override IEnumerable<IDisposable> BindInternal(DateTime model) =>
        [_serverTime.CurrentTime.Subscribe(now => Show(model, now))];

    private void Show(DateTime moment, DateTime now)
    {
        var span = _countUpwards ? now - moment : moment - now;
        // A span of exactly zero is over. With Nothing this stays false, so five seconds past the
        // moment a span of -5 s is still written. Counting upwards, it is over until the moment
        // has passed.
        var isOver = span <= TimeSpan.Zero && _countdownFinishedStyle != CountdownFinishedStyle.Nothing;
        // The two extreme dates stand for no real moment. They are tested before the clock, so
        // they finish even while the server's time is unknown.
        if (moment == DateTime.MinValue || moment == DateTime.MaxValue)
        {
            Finish();
        }
        else if (now == DateTime.MinValue)
        {
            // The server has not told its time yet.
            _isFinished = false;
            _localisation.Localise(_text, Localiser.Empty);
        }
        else if (isOver)
        {
            Finish();
        }
        else
        {
            (_isFinished, _text.Enabled) = (false, true);
            // Undoes what ReplaceText or Hide did at an earlier end, since the same presenter may
            // be bound again.
            _sceneObjectToHide.OrNull()?.IsActive = true;
            _humanReadableTimeSpan.SetHumanReadableTimeSpan(_text, span);
        }
    }

    private void Finish()
    {
        if (_isFinished)
        {
            return;
        }

        _isFinished = true;
        // Nothing has no case here, so the text stays as it was.
        switch (_countdownFinishedStyle)
        {
            case CountdownFinishedStyle.Zero:
                _localisation.Localise(_text, Localiser.Verbatim("0"));
                break;
            case CountdownFinishedStyle.ReplaceText:
                _localisation.Localise(_text, _replaceTextKey);
                _sceneObjectToHide.OrNull()?.IsActive = false;
                break;
            case CountdownFinishedStyle.Hide:
                _text.Enabled = false;
                _sceneObjectToHide.OrNull()?.IsActive = false;
                break;
        }
    }
}
