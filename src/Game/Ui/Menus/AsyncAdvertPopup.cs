using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>Shows posters one after the other. It has an output for whoever stays; one may leave at any time.</summary>
public sealed class AsyncAdvertPopup : AsyncUIPopup<AsyncAdvertPopup.Input, AsyncAdvertPopup.Output>
{
    private const float SecondsPerPoster = 4;

    [Serialized]
    internal SceneObject[] _posters = [];

    [Serialized]
    internal FillBar _progress = null!;

    /// <summary>All posters; the player may ask for more of what is shown.</summary>
    [Serialized]
    internal Button _stage = null!;

    private float _watched;
    private bool _isClicked;

    protected override void OnConfigure(Input input)
    {
        _stage.Clicks.Subscribe(_ => _isClicked = true).AddTo(this);
        Show(0);
    }

    protected override void Update()
    {
        if (!Popup.IsVisible)
        {
            return;
        }

        _watched += Clock.UnscaledDeltaTime;
        Show(_watched / SecondsPerPoster);
        if (_watched >= _posters.Length * SecondsPerPoster)
        {
            Close(new(_isClicked));
        }
    }

    private void Show(float poster)
    {
        _progress.Value = poster / _posters.Length;
        for (var index = 0; index < _posters.Length; index++)
        {
            _posters[index].IsActive = index == Math.Min((int)poster, _posters.Length - 1);
        }
    }

    public readonly record struct Input(string Placement) : IHaveAnalyticsId
    {
        public string Id => $"Advert_{Placement}";
    }

    public readonly record struct Output(bool IsClicked);
}
