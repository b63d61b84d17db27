using Engine.Input;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Arcade.Match;

/// <summary>Opens with a key, and says to all what is written into it.</summary>
internal sealed class ChatLine : Component
{
    private SceneObject _box = null!;
    private InputField _field = null!;

    public ArcadeEyes Eyes { get; set; } = null!;

    protected override void Awake()
    {
        _box = ArcadeMenu.AddBox(SceneObject, "Chat", Anchor.BottomLeft, new(560, 44), new(36, 330), ArcadeMenu.Panel);
        var text = ArcadeMenu.AddText(_box, "", 22, insets: new Insets(14, 4));
        text.Alignment = Anchor.Left;
        _field = _box.Add(new InputField { Text = text, CharacterLimit = 80 });
        _field.Submits.Subscribe(Say).AddTo(this);
        _box.IsActive = false;
    }

    protected override void Update()
    {
        if (!Eyes.IsTyping && !Eyes.IsAsked && !Eyes.IsWatching && Application.Input.WasPressed(Key.Y))
        {
            (Eyes.IsTyping, _box.IsActive, Application.Input.Mouse.IsLocked) = (true, true, false);
            _field.SetWithoutNotify("");
            _field.BeginEditing();
        }
    }

    /// <summary>At the end of the frame, as the key that ends the line means something else in the match.</summary>
    protected override void LateUpdate()
    {
        if (Eyes.IsTyping && !_field.IsEditing)
        {
            (Eyes.IsTyping, _box.IsActive) = (false, false);
        }
    }

    private void Say(string words)
    {
        if (words.Length > 0)
        {
            Eyes.Guest?.Say(words);
        }
    }
}
