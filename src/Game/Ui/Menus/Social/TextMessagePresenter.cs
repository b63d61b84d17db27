using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Something said in a channel. What the player said himself is laid out otherwise than what others did.</summary>
public sealed class TextMessagePresenter : ComponentPresenter<IPolymorphicModel>
{
    [Serialized]
    internal BoolActivateSceneObjectPresenter[] _sentByLocalPlayerPresenters = [];

    [Serialized]
    internal TextMessageSubPresenter _sentByLocalPlayerTextMessagePresenter = null!;

    [Serialized]
    internal TextMessageSubPresenter _notSentByLocalPlayerTextMessagePresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(IPolymorphicModel model)
    {
        var message = (TextMessageModel)model;
        foreach (var presenter in _sentByLocalPlayerPresenters)
        {
            yield return presenter.Bind(message.SentByLocalPlayer);
        }

        yield return message.SentByLocalPlayer
            ? _sentByLocalPlayerTextMessagePresenter.Bind(message)
            : _notSentByLocalPlayerTextMessagePresenter.Bind(message);
    }
}

/// <summary>What was said, without bad words if this player wants it so, by whom, and when.</summary>
public sealed class TextMessageSubPresenter : ComponentPresenter<TextMessageModel>
{
    [Serialized]
    internal Text _text = null!;

    [Serialized]
    internal ChatMessageSenderPresenter? _chatMessageSenderPresenter;

    [Serialized]
    internal TimeSinceDateTimePresenter? _timeSinceSentPresenter;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private ProfanityFilterFacade _profanityFilterFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(TextMessageModel model)
    {
        yield return _globalModel.SettingsModel.GeneralSettings.ProfanityFilterEnabled.Value.Subscribe(isFiltered =>
            _text.Value = isFiltered ? _profanityFilterFacade.CensorText(model.Content) : model.Content
        );
        if (_chatMessageSenderPresenter.IsAlive())
        {
            yield return _chatMessageSenderPresenter.Bind(model.Sender);
        }

        if (_timeSinceSentPresenter.IsAlive())
        {
            yield return _timeSinceSentPresenter.Bind(model.ReceivedTime);
        }
    }
}

/// <summary>The name of whoever spoke, as he writes it.</summary>
public sealed class ChatMessageSenderPresenter : ComponentPresenter<PlayerProfileModel>
{
    [AutoGet]
    internal Text _nameText = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model) =>
        [model.ProfileData.Name.Subscribe(name => _nameText.Value = name ?? "")];
}
