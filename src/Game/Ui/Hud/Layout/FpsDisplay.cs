using System.Globalization;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The frame rate, averaged over the last frames.</summary>
public sealed class FpsDisplay : Component
{
    private const int BufferSize = 20;

    [Serialized]
    internal float _fpsRefreshSeconds = 1;

    [Serialized]
    internal Text _fpsText = null!;

    /// <summary>Nothing is written while it is faded out, as it is for most players.</summary>
    [AutoGet]
    internal CanvasGroup _group = null!;

    private readonly double[] _frameTimeBuffer = new double[BufferSize];
    private Throttler _throttler;
    private int _bufferIndex;

    protected override void Awake() => _throttler = new Throttler(_fpsRefreshSeconds);

    protected override void Update()
    {
        _frameTimeBuffer[_bufferIndex] = Clock.UnscaledDeltaTime;
        _bufferIndex = (_bufferIndex + 1) % BufferSize;
        if (_throttler.TryTick(Clock.DeltaTime) && Clock.DeltaTime > 0 && _group.Alpha > 0)
        {
            _fpsText.Value = string.Format(
                CultureInfo.InvariantCulture,
                "FPS: {0:N0}",
                BufferSize / _frameTimeBuffer.Sum()
            );
        }
    }
}
