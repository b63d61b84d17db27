/*
 * Builds the rows of the settings pages, as templates for the settings of the model and directly
 * for the full-screen and licence rows. SettingsGroup places a collection presenter and a binder
 * for one group of settings. Its entries use AnyRow as template, whose delegating presenter has
 * Lookup to find the row for a setting's type. A row method starts with Blank, adds its control
 * and returns the presenter that holds them; Template then detaches the result, and Injected adds
 * the injection root and finishes the editing.
 */
using Content.Baking;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The row for each type of setting.</summary>
[Package("Settings")]
internal static class SettingRows
{
    /// <summary>
    /// Only Blank applies this width, so the full-screen and licence rows keep what Setting gives
    /// them.
    /// </summary>
    private const float ControlWidth = 600;

    /// <summary>
    /// The template that Choices hands to ChoiceButtons. It has no text, since the key depends on
    /// the setting. FireModeRows calls Choice itself instead, because its two buttons are known
    /// beforehand.
    /// </summary>
    private static Entry<SmartButton> ChoiceButton { get; } =
        new(() => Injected(Containers.Loose().Choice(default).Detached()));

    /// <summary>
    /// Pairs the name of a setting type with its row, so a new type of setting needs an entry here
    /// besides its presenter. FireModeInternalBoolSetting has none, because FireModeRows builds
    /// that switch inside its own template.
    /// </summary>
    public static Entry<PolymorphicPresenterLookup> Lookup { get; } =
        new(() =>
            new()
            {
                _configs =
                [
                    Template<BoolSetting>(SwitchRow<BoolSettingPresenter, BoolSetting>),
                    Template<FloatSetting>(SliderRow),
                    Template<EnumSetting>(EnumRow),
                    Template<EnumSelectionSetting>(SelectionRow),
                    Template<FireModeSetting>(FireModeRows),
                    Template<DropDownSetting<LanguageDropDownOption>>(LanguageRow),
                ],
            }
        );

    /// <summary>
    /// The one template for entries of any type. Reading Lookup.Value here also needs the row
    /// templates, so none of them may refer back to AnyRow.
    /// </summary>
    private static Entry<DelegatingPolymorphicPresenter> AnyRow { get; } =
        new(() =>
            Injected(
                Containers
                    .Loose()
                    .Column()
                    .Add(new DelegatingPolymorphicPresenter { _lookup = Lookup.Value })
                    .Detached()
            )
        );

    /// <summary>A row for each setting of a group of the <see cref="SettingsModel"/>.</summary>
    public static void SettingsGroup(this SceneObject list, string path)
    {
        // The path names the column and also tells the binder which group to take. Callers pass
        // the nameof of a SettingsModel property, so that a renamed property doesn't leave a stale
        // string.
        var rows = list.Column(Space.Hair).Named(path);
        var presenter = rows.Add(
            new DelegatingPolymorphicCollectionPresenter
            {
                _subPresenterTemplate = AnyRow.Value,
                _subPresenterParent = rows.Transform,
            }
        );
        rows.Add(new SettingsGroupBinder { _collectionPresenter = presenter, _settingsGroupPath = path });
    }

    public static void FullScreenRow(this SceneObject list)
    {
        // This row has no setting of the model behind it: FullScreenSwitch works the switch and
        // the state label, and the texts are fixed keys.
        var control = list.Setting("FULL_SCREEN", "FULL_SCREEN_NOTE");
        // The initialiser runs in written order, so the state label is added to the control before
        // the switch. SwitchRow keeps the same order, and the two kinds of row look alike.
        control.Add(new FullScreenSwitch { _state = State(control), _switch = control.Switch() });
    }

    public static void LicencesRow(this SceneObject list) =>
        list.Setting("LICENCES", "LICENCES_NOTE")
            .FieldButton("LICENCES_OPEN", out _)
            .SceneObject.Add<OpenLicencesButton>();

    /// <summary>
    /// The config takes the object that the returned presenter sits on, not the loose container it
    /// was built in. For SliderRow that is the row, for FireModeRows the column around two rows. A
    /// row method must therefore add its presenter to the outermost object it makes.
    /// </summary>
    private static PolymorphicPresenterLookup.Config Template<TSetting>(Func<SceneObject, Component> row) =>
        new(typeof(TSetting).NiceName(), Injected(row(Containers.Loose()).Detached()).SceneObject);

    /// <summary>
    /// Expects a template that is already detached. The injection root is added before
    /// FinishEditing, so that it is part of the finished object.
    /// </summary>
    private static T Injected<T>(T template)
        where T : Component
    {
        template.SceneObject.Add<SmartInjectionRoot>();
        template.SceneObject.FinishEditing();
        return template;
    }

    /// <summary>
    /// Generic because two presenters share this row: BoolSettingPresenter as a template of its
    /// own, and FireModeInternalSettingBoolPresenter as the second row of FireModeRows.
    /// </summary>
    private static TPresenter SwitchRow<TPresenter, TSetting>(SceneObject parent)
        where TPresenter : SwitchSettingPresenter<TSetting>, new()
        where TSetting : SwitchSetting
    {
        var (row, control, name, note) = Blank(parent);
        return row.Add(
            new TPresenter
            {
                _name = name,
                _note = note,
                _state = State(control),
                _switch = control.Switch(),
            }
        );
    }

    private static FloatSettingPresenter SliderRow(SceneObject parent)
    {
        // The slider gets no format, as the value has a label of its own. That label has a fixed
        // width of 84, so that a longer number doesn't take room from the slider.
        var (row, control, name, note) = Blank(parent);
        return row.Add(
            new FloatSettingPresenter
            {
                _name = name,
                _note = note,
                _slider = control.Slider(format: null),
                _valueText = control.Label(default, TextStyle.Number).Wide(84).Aligned(Anchor.Right),
            }
        );
    }

    private static EnumSettingPresenter EnumRow(SceneObject parent)
    {
        var (row, control, name, note) = Blank(parent);
        return row.Add(
            new EnumSettingPresenter
            {
                _name = name,
                _note = note,
                _buttons = Choices(control),
            }
        );
    }

    private static EnumSelectionSettingPresenter SelectionRow(SceneObject parent)
    {
        // Built like EnumRow, but this presenter takes the second label as its _text rather than
        // as a _note.
        var (row, control, name, note) = Blank(parent);
        return row.Add(
            new EnumSelectionSettingPresenter
            {
                _name = name,
                _text = note,
                _buttons = Choices(control),
            }
        );
    }

    private static FireModeSettingPresenter FireModeRows(SceneObject parent)
    {
        // One setting fills two rows here, and a template must be a single object, so the
        // presenter goes on a column around both. The nested SwitchRow adds the second row to that
        // column and skips Template, leaving the column with the only injection root that is added
        // here.
        var rows = parent.Column(Space.Hair);
        var (_, control, name, note) = Blank(rows);
        var choices = control.Row(Space.Tight).Grow();
        return rows.Add(
            new FireModeSettingPresenter
            {
                _name = name,
                _note = note,
                _autoFireButton = choices.Choice("FIRE_MODE_AUTO"),
                _advancedModeButton = choices.Choice("FIRE_MODE_ADVANCED"),
                _limitFireDistanceButtonPresenter = SwitchRow<
                    FireModeInternalSettingBoolPresenter,
                    FireModeInternalBoolSetting
                >(rows),
            }
        );
    }

    private static LanguageSettingPresenter LanguageRow(SceneObject parent)
    {
        var (row, control, name, note) = Blank(parent);
        var dropdown = control.Dropdown();
        dropdown.MaxListHeight = 480;
        return row.Add(
            new LanguageSettingPresenter
            {
                _name = name,
                _note = note,
                _dropDown = dropdown,
            }
        );
    }

    private static (SceneObject Row, SceneObject Control, LocaliseText Name, LocaliseText Note) Blank(
        SceneObject parent
    )
    {
        // Setting returns the control's area; the row is its parent. The order matters: the name
        // is found by searching the row for a LocaliseText, so this must happen while the name is
        // the only one, before the note or a control adds labels. The note then goes into the
        // name's parent, next to the name.
        var control = parent.Setting(default).Wide(ControlWidth);
        var name = control.Parent!.GetInChildren<LocaliseText>()!;
        return (control.Parent, control, name, name.SceneObject.Parent!.Label(default, TextStyle.Note));
    }

    private static LocaliseText State(SceneObject control) => control.Label(default, TextStyle.Small);

    private static ChoiceButtons Choices(SceneObject control) =>
        control.Row(Space.Tight).Grow().Add(new ChoiceButtons { _buttonTemplate = ChoiceButton.Value });

    private static SmartButton Choice(this SceneObject parent, LocalisationKey key)
    {
        var button = parent.FieldButton(key, out var look);
        // With the same flexible share, the choices divide the spare width of their row, and none
        // gets narrower than 64.
        button.SceneObject.Require<LayoutElement>().Width = new(Min: 64, Flexible: 1);
        var plate = button.SceneObject.Require<Image>();
        // Both glints are clear until the button is on, so an unchosen button looks like a plain
        // field. Once on, it has a faint accent filling and an outline, and its text stays bright
        // instead of muted.
        look.Glint(plate, Plates.Rounded, Color.Clear, on: UiColors.Accent.WithAlpha(0.16f))
            .Glint(plate, Plates.Outline, Color.Clear, on: UiColors.Accent)
            .Tint(button._text!.Text, UiColors.Muted, UiColors.Text, on: UiColors.Text);
        return button;
    }

    /// <summary>A button that shows a value, and so looks like the controls beside it.</summary>
    public static SmartButton FieldButton(this SceneObject parent, LocalisationKey key, out ControlLook look)
    {
        var row = parent.Row().Named("Field").Padded(new Insets(12, 0)).Aligned(Anchor.Center).Tall(48);
        // The plate must be on the row before Clickable takes it, and Choice later finds this same
        // Image to lay its own glints over it.
        var plate = row.Add(new Image { Sprite = Plates.Field });
        var button = Buttons.Clickable(row, out look, plate, Plates.FieldRing, sink: 2);
        look.Glint(plate, Plates.Rounded, Color.White.WithAlpha(0.08f));
        // Choice tints this text and counts on it being set here.
        button._text = row.Label(key, TextStyle.Lead with { Size = 21 }).Aligned(Anchor.Center);
        return button;
    }
}
