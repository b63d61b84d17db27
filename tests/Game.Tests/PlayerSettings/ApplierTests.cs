/*
 * Checks the classes that carry a changed setting to where it acts: the stored models, analytics,
 * the language, the preferences file, the graphics device and the window. Each test changes a
 * value in the settings model of one device, lets a measured time pass and looks at the result.
 * The test class itself stands in for the model pusher and the analytics endpoint, so _pushes and
 * _events record what reached them.
 */
using Engine.Device;
using Engine.Rendering;
using Game.Tests.PlayerData;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.PlayerSettings;

public sealed class ApplierTests : IDisposable, IPushGlobalEntityObjectModels, IAnalyticsEndpoint
{
    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();
    private readonly Device _device;
    private readonly List<string> _events = [];
    private int _pushes;

    public ApplierTests() => _device = new Device(_services, _folder.Path).LoadSaves();

    private GraphicsSettingsModel Graphics => _device.Model.SettingsModel.GraphicsSettings;

    [Fact]
    public void A_run_of_changes_is_saved_once_five_seconds_after_the_last_and_each_real_one_is_reported()
    {
        // The child scope registers the facade again beside this recorder, so that the facade
        // resolved from it reports to _events and not to the device's own endpoint.
        using var scope = _device
            .Get<Engine.Injection.Scope>()
            .BuildChild(
                "Recorded",
                builder =>
                {
                    builder.RegisterInstance<IAnalyticsEndpoint>(this);
                    builder.Register<AnalyticsFacade>();
                }
            );
        using var pusher = new PushSettingsOnChanged(_device.Model, this, scope.Resolve<AnalyticsFacade>());
        pusher.StartTracking();

        // Changes come at 0, 4.8 and 9.6 seconds. Each gap is just under five seconds, so a wait
        // that did not start anew would have pushed before the check at 14.4. The second 71 is
        // forced through as a notification: it restarts the wait too, but is no real change, which
        // is why two events are expected and not three.
        foreach (var degrees in new[] { 70, 71, 71 })
        {
            Graphics.FieldOfView.Value.SetValueAndForceNotify(degrees);
            _device.Frames.Pass(4.8f);
        }

        _pushes.ShouldBe(0);
        // Now 5.2 seconds after the last change.
        _device.Frames.Pass(0.4f);
        _pushes.ShouldBe(1);
        // Reports carry a timestamp, so server time is asked for before they are awaited.
        _device.Get<PlayFabTimeFacade>().ForceRefreshServerTime();
        _device.Until(() => _events.Count >= 2);
        _events.ShouldBe(["SettingsChanged FieldOfView", "SettingsChanged FieldOfView"]);
    }

    /// <summary>This device has no screens, and so no way to the packages of languages.</summary>
    [Fact]
    public void A_language_that_cannot_be_loaded_leaves_the_old_one_and_can_be_chosen_again()
    {
        var chosen = _device.Model.SettingsModel.GeneralSettings.LanguageSetting.Value;
        // The result is dropped on purpose: resolving the setter is what makes it follow the
        // setting.
        _device.Get<LanguageSetter>();
        var english = chosen.Value;
        // The second round picks the same language again, which shows that a failed load does not
        // block a repeat. Errors are taken in each round, so the second has to bring its own.
        foreach (var _ in Enumerable.Range(0, 2))
        {
            chosen.Value = english + 1;
            _device.Until(() => chosen.Value == english);
            _device.Frames.Pass(0.1f);
            _device.Frames.TakeErrors().ShouldNotBeEmpty();
        }
    }

    /// <summary>Each write of the file would cost the slider a frame.</summary>
    [Fact]
    public void The_machines_copy_of_a_volume_reaches_the_disk_once_the_slider_rests()
    {
        // 0.625 is exactly five eighths, so the float is written without rounding and can be
        // searched for as text. It is missing after 0.9 seconds and present after 1.1.
        var volume = _device.Model.SettingsModel.VolumeControlSettings.MasterVolume.Value;
        volume.Value = 0.625f;
        _device.Frames.Pass(0.9f);
        Stored().ShouldNotContain("0.625");
        _device.Frames.Pass(0.2f);
        Stored().ShouldContain("0.625");

        string Stored() => File.ReadAllText(Path.Combine(_folder.Path, "preferences.json"));
    }

    /// <summary>
    /// 2048 megabytes still brings the question and 2049 does not; an unknown size counts as
    /// enough. A null answer means that no question is expected, so nothing is clicked. Answering
    /// Low gives in, and the question returns at the next raise; answering Medium insists, and it
    /// stays away.
    /// </summary>
    [Theory]
    [InlineData(2048, "Low", QualityLevel.Low, true)]
    [InlineData(2048, "Medium", QualityLevel.Medium, false)]
    [InlineData(2049, null, QualityLevel.Medium, false)]
    [InlineData(null, null, QualityLevel.Medium, false)]
    public void A_small_card_brings_a_question_until_the_player_has_insisted(
        int? megabytes,
        string? answer,
        QualityLevel level,
        bool asksAgain
    )
    {
        var application = _device.Frames.Application;
        application.Device.GraphicsMemoryMegabytes = megabytes;

        using var following = _device.Get<GraphicsSetter>().ReactToQualityLevelSettingChanges(3);
        if (answer is not null)
        {
            _device.Frames.Pass(0.6f);
            _device.Screen.Click(answer);
            _device.Frames.Pass(0.6f);
        }

        (application.Rendering.Quality.Level, application.Rendering.Quality.PixelLights).ShouldBe((level, 3));
        // Choosing High is the second occasion on which the question could come up.
        Graphics.GraphicsSettingsV2.Value.Value = (int)QualityLevel.High;
        _device.Frames.Pass(0.6f);
        _device.Screen.ShownTexts.Contains("Little graphics memory").ShouldBe(asksAgain);
    }

    [Fact]
    public void Only_an_unlimited_frame_rate_does_not_wait_for_the_display()
    {
        var application = _device.Frames.Application;
        _device.Get<GraphicsSetter>();
        (application.Device.TargetFrameRate, application.Window.WaitsForDisplay).ShouldBe((null, true));

        // The target rate is null before and after, so waiting for the display is what tells the
        // two states apart.
        Graphics.FpsSettings.Value.Value = (int)GraphicsEnumSettings.FpsSetting.FPSUnlimited;
        (application.Device.TargetFrameRate, application.Window.WaitsForDisplay).ShouldBe((null, false));
    }

    public void Dispose()
    {
        // The device goes first, because it was built on the services and the folder.
        _device.Dispose();
        _services.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// The models are ignored; the number of calls is what the test compares.
    /// </summary>
    void IPushGlobalEntityObjectModels.PushGlobalEntityObjectModels(params object[] models) => _pushes++;

    Task IAnalyticsEndpoint.WriteLocalPlayerEvent(
        string eventName,
        DateTime timestamp,
        Dictionary<string, object?> body
    )
    {
        _events.Add($"{eventName} {body["Setting"]}");
        return Task.CompletedTask;
    }

    Task IAnalyticsEndpoint.WriteTitleEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body) =>
        throw new NotSupportedException();
}
