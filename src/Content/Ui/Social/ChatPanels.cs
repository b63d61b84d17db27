/*
 * Builds the chat panel and the nested templates for its messages. ChatPanel puts a scrolling list
 * over a writing row and gives ChatChannelPresenter both. The list uses Chunk as template for a
 * run of messages, Chunk uses AnyMessage for an entry, and AnyMessage finds Message through Lookup
 * by the type of the model. Message holds two layouts, one for the player's own words and one for
 * those of others.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Where players talk.</summary>
[Package("MainMenus")]
internal static class ChatPanels
{
    /// <summary>
    /// Left free on the side away from the speaker, so that even a long message shows whose it is.
    /// </summary>
    private const float Indent = 44;

    private static Entry<TextMessagePresenter> Message { get; } =
        new(() =>
        {
            var root = Containers.Loose().Column(0).Named("Message").Padded(new Insets(0, 0, 0, Space.Tight));
            // Both layouts are built into the one template, and the switch below shows own or
            // others. Each has its own texts, so the presenter needs both of them.
            var (own, others) = (Said(root, isOwn: true), Said(root, isOwn: false));
            var side = new BoolActivateSceneObjectPresenter
            {
                _trueParent = own.SceneObject,
                _falseParent = others.SceneObject,
            };
            return Injected(
                root.Add(
                    new TextMessagePresenter
                    {
                        _sentByLocalPlayerPresenters = [root.Add(side)],
                        _sentByLocalPlayerTextMessagePresenter = own,
                        _notSentByLocalPlayerTextMessagePresenter = others,
                    }
                )
            );
        });

    /// <summary>
    /// TextMessageModel is the only type with a row. Another type of message needs its own entry
    /// here.
    /// </summary>
    private static Entry<PolymorphicPresenterLookup> Lookup { get; } =
        new(() => new() { _configs = [new(typeof(TextMessageModel).NiceName(), Message.Value.SceneObject)] });

    private static Entry<DelegatingPolymorphicPresenter> AnyMessage { get; } =
        new(() =>
            Injected(Containers.Loose().Column().Add(new DelegatingPolymorphicPresenter { _lookup = Lookup.Value }))
        );

    private static Entry<ChatMessageCollectionPresenter> Chunk { get; } =
        new(() =>
        {
            // The column is both the presenter's object and the parent of the messages, so a chunk
            // is as tall as what it holds. It has no spacing of its own: the gap between messages
            // is the bottom padding of Message, which therefore also follows the last message of a
            // chunk.
            var column = Containers.Loose().Column(0).Named("Messages");
            return Injected(
                column.Add(
                    new ChatMessageCollectionPresenter
                    {
                        _subPresenterTemplate = AnyMessage.Value,
                        _subPresenterParent = column.Transform,
                    }
                )
            );
        });

    /// <summary>A channel's messages over a field to write in. It shows the channel that it is bound to.</summary>
    public static SceneObject ChatPanel(this SceneObject parent)
    {
        // The channel isn't set here. The caller adds a binder to the returned panel, as
        // FriendsDrawer does with PartyChatChannelBinder.
        var panel = parent.Column(Space.Near).Named("Chat");
        var scroll = panel.ScrollList();
        var row = panel.Row(Space.Tight).Named("Writing");
        // Takes its limit from ChatFacade, so that the field and the chat service agree on the
        // longest text.
        var input = row.InputField("PARTY_CHAT_PLACEHOLDER", ChatFacade.LongestText);
        // The send button is made inside this initialiser, after the input field, and so follows
        // it in the row. The chunked presenter needs the viewport as well as the content of the
        // same scroll list.
        panel.Add(
            new ChatChannelPresenter
            {
                _scrollRect = scroll,
                _textMessageInputField = input,
                _sendButton = row.IconButton(Icons.Send),
                _chunkedChatMessageCollectionPresenter = panel.Add(
                    new ChunkedChatMessageCollectionPresenter
                    {
                        _viewportRect = scroll.Viewport,
                        _contentRect = scroll.Content!,
                        _subCollectionPresenterTemplate = Chunk.Value,
                    }
                ),
            }
        );
        return panel;
    }

    /// <summary>One's own words stand to the right, and others' to the left.</summary>
    private static TextMessageSubPresenter Said(SceneObject message, bool isOwn)
    {
        var side = message.Column(0).Named(isOwn ? "Own" : "Others");
        // With an indent of 44, own words keep 44 free on the left and reach the right edge; those
        // of others do the reverse.
        side.Padded(isOwn ? new Insets(Indent, 0, 0, 0) : new Insets(0, 0, Indent, 0));
        var bubble = side.Column(2).Padded(new Insets(14, 10));
        bubble.Add(
            new Image
            {
                Sprite = Plates.Rounded,
                Color = isOwn ? UiColors.Accent.WithAlpha(0.14f) : Color.White.WithAlpha(0.06f),
            }
        );
        var head = bubble.Row(Space.Tight).Named("Head");
        var color = isOwn ? UiColors.Accent : UiColors.Muted;
        // The name grows and so pushes the time to the far end. Both start empty, and the
        // presenters added to their objects below are there to fill them.
        var name = head.Words("", TextStyle.Small with { Size = 18, Font = Fonts.Bold, Color = color }).Grow();
        var time = head.Words("", TextStyle.Small with { Size = 16, Color = UiColors.Faint });
        return side.Add(
            new TextMessageSubPresenter
            {
                _text = bubble.Words("", TextStyle.Body with { Size = 21, LineHeight = 1.25f }),
                _chatMessageSenderPresenter = name.SceneObject.Add<ChatMessageSenderPresenter>(),
                _timeSinceSentPresenter = time.SceneObject.Add<TimeSinceDateTimePresenter>(),
            }
        );
    }

    private static T Injected<T>(T template)
        where T : Component
    {
        // Detaches the template itself, so callers pass it while it still hangs in its loose
        // container. The presenter must sit on the outermost object, as that is what gets detached
        // and becomes the injection root.
        template.Detached().SceneObject.Add<SmartInjectionRoot>();
        return template;
    }
}
