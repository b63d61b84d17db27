/*
 * Keeps a small build label alive across scenes and up to date with the match. Inject subscribes
 * to the match id, and each value it gives runs SetCommitHashFromAsset, which styles the text and
 * fills it from GetWatermarkText.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A faint line by which a screenshot tells its build, its session and its match.</summary>
public sealed class DeveloperWatermark : Component
{
    private const int IdLength = 5;
    private const float FontSize = 8;
    /// <summary>
    /// About a quarter opaque.
    /// </summary>
    private const float Opacity = 64 / 255f;

    [AutoGet(AutoGetStrategy.Children)]
    internal Text _text = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Null until injection. GetWatermarkText then leaves the match out.
    /// </summary>
    private IReadOnlyReactiveProperty<string>? _matchIdModel;

    public void SetCommitHashFromAsset(VersionAsset? versionAsset)
    {
        // Without the asset there is no version to show, so the text keeps its present style and
        // words.
        if (!versionAsset.IsAlive())
        {
            _logger.LogError("The build's version asset was not found among the resources. Check the build log.");
            return;
        }

        (_text.FontSize, _text.FaceColor) = (FontSize, _text.FaceColor.WithAlpha(Opacity));
        _text.Value = GetWatermarkText(versionAsset.AlphaNumericVersion);
    }

    public string GetWatermarkText(string version)
    {
        var session = $"{version}-{GlobalPayloads.SessionId.Take(IdLength)}";
        // An empty match id adds no part and no trailing dash.
        return _matchIdModel?.Value is { Length: > 0 } match ? $"{session}-{match.Take(IdLength)}" : session;
    }

    [Inject]
    private void Inject(VersionAsset versionAsset, GlobalPayloads globalPayloads)
    {
        SceneObject.KeepAcrossScenes();
        // Has to be set before the subscription, because the handler reads the match id from this
        // field and not from the value it is given.
        _matchIdModel = globalPayloads.GetPayloadModel(GlobalPayloads.MatchIdName);
        _matchIdModel.Subscribe(_ => SetCommitHashFromAsset(versionAsset)).AddTo(this);
    }
}
