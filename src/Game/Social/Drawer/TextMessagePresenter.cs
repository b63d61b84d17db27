using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Something said in a channel: by whom, and what, without bad words if this player wants it so.</summary>
public sealed class TextMessagePresenter : CastingPolymorphicPresenter<TextMessageModel>
{
    [Serialized]
    internal TextMessageSubPresenter _textMessagePresenter = null!;

    protected override IPresenter<TextMessageModel> GetSubPresenter() => _textMessagePresenter;
}

public sealed class TextMessageSubPresenter : ComponentPresenter<TextMessageModel>
{
    [Serialized]
    internal Text _text = null!;

    [Serialized]
    internal Text _nameText = null!;

    [Serialized]
    internal TimeSinceDateTimePresenter _timeSinceSentPresenter = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private ProfanityFilterFacade _profanityFilterFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(TextMessageModel model)
    {
        _nameText.Color = model.SentByLocalPlayer ? UiColors.Accent : UiColors.Muted;
        yield return model.Sender.ClientDisplayName.Subscribe(name => _nameText.Value = name);
        yield return _globalModel.SettingsModel.GeneralSettings.ProfanityFilterEnabled.Value.Subscribe(isFiltered =>
            _text.Value = isFiltered ? _profanityFilterFacade.CensorText(model.Content) : model.Content
        );
        yield return _timeSinceSentPresenter.Bind(model.ReceivedTime);
    }
}
