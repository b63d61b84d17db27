using Backend.DataModels;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.PlayerData;

public sealed class SaveDataTests : IDisposable
{
    private static readonly DateTime Noon = new(2030, 1, 2, 12, 0, 0, DateTimeKind.Utc);

    private readonly TestServices _services = new();
    private readonly TemporaryFolder _home = new();
    private readonly TemporaryFolder _laptop = new();

    public static TheoryData<string, string> Damage =>
        new()
        {
            { "LoadoutPresetsModel", """{"CurrentPreset":5}""" },
            { "LoadoutPresetsModel", """{"Presets":[{},{},{},{},{}],"CurrentPreset":1}""" },
            {
                "SettingsModel",
                GzipUtils.ZipToBase64JsonString("""{"VolumeControlSettings":{"MasterVolume":0.1,"SfxVolume":"loud"}}""")
            },
            { "ViewedItemsState", """{"Ids":["a","b""" },
            { "TutorialMilestoneState", "[1,2]" },
            { "ControllerMapModel", "\0\0\0" },
        };

    public void Dispose()
    {
        _laptop.Dispose();
        _home.Dispose();
        _services.Dispose();
    }

    [Fact]
    public void A_new_player_has_the_defaults_and_nothing_is_written_until_it_changes()
    {
        using var home = Home().LoadSaves();

        home.Push();

        ShouldHaveDefaults(home.Model);
        home.StoredObjects.ShouldBeEmpty();
        home.StoredFiles.ShouldBeEmpty();
        Should.Throw<InvalidOperationException>(() => home.Saves.PushGlobalEntityObjectModels(new SettingsModel()));
    }

    [Fact]
    public void Every_model_is_stored_in_its_form_and_comes_back_on_another_device()
    {
        using var home = Home().LoadSaves();
        ChangeEverything(home.Model);
        home.Push();

        var files = home.StoredFiles;
        files["ViewedItemsState"]
            .ShouldBe(
                """{"Ids":["Offer"],"LastViewed":{"Offer":"2030-01-02T12:00:00Z"},"FirstViewed":{"Offer":"2030-01-02T12:00:00Z"}}"""
            );
        files["TutorialMilestoneState"].ShouldBe("""{"Completed":["FirstHeist"]}""");
        files["ControllerMapModel"].ShouldBe("""{"Map":"{pad}","Sensitivity":{"Value":7.0,"HasValue":true}}""");
        Part(files["SettingsModel"], "GraphicsSettings")
            .ShouldBe(
                """{"GraphicsSettingsV2":{"Value":0},"FpsSettings":{"Value":4},"AntiAliasingSettingV2":{"Value":1},"AnsiotropicSetting":true,"RagdollSetting":false,"ParticleSettings":true,"FieldOfView":62.0}"""
            );
        Part(home.StoredObjects["LoadoutPresetsModel"], "Presets[2].Primary")
            .ShouldBe(
                """{"Id":"Stoker","SkinId":"Drover_Default","Attachments":{"Value":{"Attachments":1},"HasValue":true}}"""
            );

        using var laptop = Laptop().LoadSaves();
        ShouldHaveEveryChange(laptop.Model);
        laptop
            .Await(() => laptop.Saves.DeserializeEntityObjectModel<LoadoutPresetsModel>(home.Entity))
            .EquippedLoadoutModelIndex.Value.ShouldBe(2);
    }

    [Fact]
    public void What_another_version_stored_is_moved_completed_and_kept()
    {
        using var home = Home();
        Store(
            home,
            asFiles: false,
            (
                "SettingsModel",
                GzipUtils.ZipToBase64JsonString(
                    """{"GraphicsSettings":{"FieldOfView":200,"Retired":1,"FpsSettings":null},"GeneralSettings":{"LanguageSetting":{"Value":12}}}"""
                )
            ),
            ("TutorialMilestoneState", """{"Completed":["Older"]}"""),
            ("Future", "{}")
        );
        Store(
            home,
            asFiles: true,
            (
                "LoadoutPresetsModel",
                GzipUtils.ZipToBase64JsonString(
                    """{"Presets":[{"Primary":{"Id":"Tinker"},"Mask":{"Id":null}}],"CurrentPreset":0}"""
                )
            ),
            ("ProfileData", """{"Name":"Vera"}"""),
            ("TutorialMilestoneState", """{"Completed":["Newer"]}"""),
            ("ControllerMapModel", """{"Map":"{pad}"}"""),
            ("Future", "[]")
        );

        var model = home.LoadSaves().Model;

        home.StoredObjects.Keys.ShouldBe(["LoadoutPresetsModel", "ProfileData", "Future"], ignoreOrder: true);
        home.StoredFiles.Keys.ShouldBe(
            ["SettingsModel", "TutorialMilestoneState", "ControllerMapModel", "Future"],
            ignoreOrder: true
        );
        var (settings, presets) = (model.SettingsModel, model.LoadoutPresetsModel.LoadoutModels);
        settings.GraphicsSettings.FieldOfView.Value.Value.ShouldBe(120);
        settings.GraphicsSettings.FpsSettings.Value.Value.ShouldBe(4);
        settings.VolumeControlSettings.MasterVolume.Value.Value.ShouldBe(0.8f);
        settings.GeneralSettings.LanguageSetting.GetCurrentValue().LanguageCode.ShouldBe("ko");
        presets
            .Select(preset => preset.PrimaryFirearmLoadout.FirearmId.Value.Value)
            .ShouldBe(["Tinker", "Tinker", "Drover", "Stoker"]);
        presets[0].MaskLoadout.Id.Value.Value.ShouldBe("Tavrin_Mask");
        model.TutorialMilestoneState.CompletedMilestones.ShouldBe(["Newer"]);
        (model.ControllerMapModel.ControllerMap.Value, model.ControllerMapModel.Sensitivity.Value).ShouldBe(
            ("{pad}", 4)
        );
    }

    [Theory, MemberData(nameof(Damage))]
    public void A_damaged_model_is_kept_aside_and_reset_and_the_player_is_told_once(string name, string damaged)
    {
        using (var home = Home())
        {
            Store(home, asFiles: true, (name, damaged));

            ShouldHaveDefaults(home.LoadSaves().Model);

            home.Until(() => home.Screen.ShownTexts.Contains("Save data reset"));
            home.Screen.ShownTexts.ShouldAllBe(text => !text.Contains("SAVE_"));
            home.Await(() => home.Saves.GetEntityFiles(home.Entity, [name + ".damaged"])).Values.ShouldBe([damaged]);
            home.Frames.TakeErrors().ShouldContain(error => error.Contains(name));
            home.Until(() => home.Saves.IsIdle);
        }

        using var again = Home().LoadSaves();
        again.Frames.TakeErrors().ShouldBeEmpty();
    }

    [Fact]
    public void Two_devices_that_write_at_once_lose_no_model_and_tear_none()
    {
        using var home = Home().LoadSaves();
        using var laptop = Laptop().LoadSaves();
        ChangeEverything(home.Model);
        home.Model.ViewedItemsState.SetViewed("AtHome");
        laptop.Model.ViewedItemsState.SetLastViewed("Offer", Noon);
        laptop.Model.ViewedItemsState.SetViewed("OnTheLaptop");

        home.Saves.PushAllGlobalEntityObjectModels();
        laptop.Saves.PushAllGlobalEntityObjectModels();
        home.Until(() => home.Saves.IsIdle && laptop.Saves.IsIdle, laptop);
        home.Frames.TakeErrors();
        laptop.Frames.TakeErrors();

        ShouldHaveEveryChange(laptop.LoadSaves().Model);
        laptop.Model.ViewedItemsState.ViewedItems.Except(["Offer"]).ShouldHaveSingleItem();
    }

    [Fact]
    public void An_upload_that_a_crash_left_open_does_not_block_the_next()
    {
        using var home = Home().LoadSaves();
        home.Await(() =>
            home.Frames.Application.Backend.CallAsync(new InitiateFileUploadsRequest { FileNames = ["SettingsModel"] })
        );

        ChangeEverything(home.Model);
        home.Push();

        home.Frames.TakeErrors().ShouldAllBe(error => error.Contains("InitiateFileUploads"));
        ShouldHaveEveryChange(home.LoadSaves().Model);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_changed_just_before_the_end_reaches_the_backend_at_the_next_start(bool isBeingSent)
    {
        using (var home = Home().LoadSaves())
        {
            ChangeEverything(home.Model);
            if (isBeingSent)
            {
                home.Saves.PushAllGlobalEntityObjectModels();
                home.Until(() =>
                    _services.Inside(home.Login.PlayFabId, call => call.Player.Objects.Find("LoadoutPresetsModel"))
                        is not null
                );
                home.Model.LoadoutPresetsModel.LoadoutModels[0].GloveLoadout.Id.Value = "Benvar_Gloves";
            }
        }

        using var again = Home().LoadSaves();
        again.Until(() => again.Saves.IsIdle);
        again.Frames.TakeErrors().ShouldAllBe(error => error.Contains("InitiateFileUploads"));

        using var laptop = Laptop().LoadSaves();
        ShouldHaveEveryChange(laptop.Model);
        laptop
            .Model.LoadoutPresetsModel.LoadoutModels[0]
            .GloveLoadout.Id.Value.Value.ShouldBe(isBeingSent ? "Benvar_Gloves" : "Tavrin_Gloves");
    }

    [Fact]
    public void An_unsent_change_yields_to_what_another_device_has_stored_since()
    {
        using (var home = Home().LoadSaves())
        {
            home.Model.ControllerMapModel.Sensitivity.Value = 1;
        }

        using (var laptop = Laptop().LoadSaves())
        {
            laptop.Model.ControllerMapModel.Sensitivity.Value = 9;
            laptop.Push();
        }

        using var again = Home().LoadSaves();
        again.Model.ControllerMapModel.Sensitivity.Value.ShouldBe(9);
    }

    [Fact]
    public void Cleared_save_data_stays_cleared()
    {
        using (var home = Home().LoadSaves())
        {
            ChangeEverything(home.Model);
            home.Push();
            home.Model.ControllerMapModel.Sensitivity.Value = 1;
            home.Await(home.Saves.ClearLocalPlayerEntityObjects);
        }

        using var again = Home().LoadSaves();
        ShouldHaveDefaults(again.Model);
    }

    [Fact]
    public void The_volume_holds_before_the_save_data_has_come()
    {
        using (var home = Home())
        {
            home.Model.SettingsModel.VolumeControlSettings.MasterVolume.Value.Value = 0;
            home.Frames.Application.Preferences.SetText("VolumeControlSettings.MusicVolume", "{nonsense");
        }

        using var again = Home();
        again.Model.SettingsModel.TryGetSettingsGroup("VolumeControlSettings", out var volumes).ShouldBeTrue();
        volumes
            .Cast<FloatSetting>()
            .Select(volume => (volume.Order, volume.Value.Value))
            .ShouldBe([(5, 0), (6, 0.5f), (7, 0.5f), (8, 0.5f), (9, 0.5f)]);
    }

    /// <summary>
    /// Several go to zero, which the stored form leaves out and which must not come back as the default. The gear is all a new
    /// player's own, or the services would take it back.
    /// </summary>
    private static void ChangeEverything(GlobalModel model)
    {
        var (settings, preset) = (model.SettingsModel, model.LoadoutPresetsModel.LoadoutModels[2]);
        settings.GraphicsSettings.GraphicsSettingsV2.Value.Value = 0;
        settings.GraphicsSettings.RagdollSetting.Value.Value = false;
        settings.ShootModeSettings.AutoFireModeEnabled.Value.Value = true;
        settings.LayoutSettings.TrySaveHudLayout(
            2,
            new()
            {
                AssaultPanel = new() { Anchors = new(1, 0.5f), Scale = 2 },
            }
        );
        model.LoadoutPresetsModel.EquippedLoadoutModelIndex.Value = 2;
        preset.PrimaryFirearmLoadout.FirearmId.Value = "Stoker";
        preset.PrimaryFirearmLoadout.AttachmentEquipFlags.Value = new(1);
        preset.CharacterLoadout.CharacterId.Value = "Ithel";
        model.ViewedItemsState.SetLastViewed("Offer", Noon);
        model.TutorialMilestoneState.CompletedMilestones.Add("FirstHeist");
        model.ControllerMapModel.SetControllerMap("{pad}");
        model.ControllerMapModel.Sensitivity.Value = 7;
    }

    private static void ShouldHaveEveryChange(GlobalModel model)
    {
        var (settings, preset) = (model.SettingsModel, model.LoadoutPresetsModel.EquippedLoadoutModel.Value);
        settings.GraphicsSettings.GraphicsSettingsV2.Value.Value.ShouldBe(0);
        settings.GraphicsSettings.RagdollSetting.Value.Value.ShouldBeFalse();
        settings.ShootModeSettings.AutoFireModeEnabled.Value.Value.ShouldBeTrue();
        settings.LayoutSettings.HUDLayout2.Value.Value.ShouldBe(
            new()
            {
                AssaultPanel = new() { Anchors = new(1, 0.5f), Scale = 2 },
            }
        );
        preset.ShouldBeSameAs(model.LoadoutPresetsModel.LoadoutModels[2]);
        preset.PrimaryFirearmLoadout.AttachmentEquipFlags.Value.ShouldBe(new AttachmentEquipFlags(1));
        preset.CharacterLoadout.CharacterId.Value.Value.ShouldBe("Ithel");
        (model.ViewedItemsState.IsViewed("Offer"), model.ViewedItemsState.FirstViewed("Offer")).ShouldBe((true, Noon));
        model.ViewedItemsState.LastViewed("Offer").Kind.ShouldBe(DateTimeKind.Utc);
        model.TutorialMilestoneState.CompletedMilestones.ShouldBe(["FirstHeist"]);
        (model.ControllerMapModel.ControllerMap.Value, model.ControllerMapModel.Sensitivity.Value).ShouldBe(
            ("{pad}", 7)
        );
    }

    private static void ShouldHaveDefaults(GlobalModel model)
    {
        model.SettingsModel.VolumeControlSettings.MasterVolume.Value.Value.ShouldBe(0.8f);
        model.SettingsModel.LayoutSettings.HUDLayout2.Value.Value.HitPointPanel.AnchoredPosition.ShouldBe(new(308, 90));
        model.LoadoutPresetsModel.EquippedLoadoutModel.Value.CharacterLoadout.CharacterId.Value.Value.ShouldBe(
            "Tavrin"
        );
        model.ViewedItemsState.ViewedItems.ShouldBeEmpty();
        model.TutorialMilestoneState.CompletedMilestones.ShouldBeEmpty();
        model.ControllerMapModel.Sensitivity.Value.ShouldBe(4);
    }

    private static string Part(string packed, string path) =>
        JObject
            .Parse(GzipUtils.UnzipFromBase64JsonString(packed))
            .SelectToken(path)!
            .ToString(Newtonsoft.Json.Formatting.None);

    private static void Store(Device device, bool asFiles, params (string Name, string Text)[] texts)
    {
        var commands = Array.ConvertAll(texts, entry => new SetDataCommand(entry.Name, entry.Text));
        device.Await(() =>
            asFiles
                ? device.Saves.SetEntityFiles(device.Entity, commands)
                : device.Saves.SetEntityObjects(device.Entity, commands)
        );
    }

    private Device Home() => new(_services, _home.Path);

    /// <summary>The same account, without the home machine's preferences.</summary>
    private Device Laptop()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(_home.Path, "credentials")))
        {
            File.Copy(
                file,
                Path.Combine(
                    Directory.CreateDirectory(Path.Combine(_laptop.Path, "credentials")).FullName,
                    Path.GetFileName(file)
                ),
                overwrite: true
            );
        }

        return new(_services, _laptop.Path);
    }
}
