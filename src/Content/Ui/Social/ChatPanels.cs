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
    private static Entry<TextMessagePresenter> Message { get; } =
        new(() =>
        {
            var column = Containers.Loose().Column(0).Named("Message").Padded(new Insets(0, 0, 0, Space.Tight));
            var head = column.Row(Space.Tight).Named("Head");
            var name = head.Words("", TextStyle.Small with { Size = 18, Font = Fonts.Bold }).Grow();
            var time = head.Words("", TextStyle.Small with { Size = 16, Color = UiColors.Faint });
            var body = column.Add(
                new TextMessageSubPresenter
                {
                    _nameText = name,
                    _timeSinceSentPresenter = time.SceneObject.Add<TimeSinceDateTimePresenter>(),
                    _text = column.Words("", TextStyle.Body with { Size = 21, LineHeight = 1.25f }),
                }
            );
            return Injected(column.Add(new TextMessagePresenter { _textMessagePresenter = body }));
        });

    private static Entry<PolymorphicPresenterLookup> Lookup { get; } =
        new(() => new() { _configs = [new(typeof(TextMessageModel).NiceName(), Message.Value.SceneObject)] });

    private static Entry<DelegatingPolymorphicPresenter> AnyMessage { get; } =
        new(() =>
            Injected(Containers.Loose().Column().Add(new DelegatingPolymorphicPresenter { _lookup = Lookup.Value }))
        );

    private static Entry<ChatMessageCollectionPresenter> Chunk { get; } =
        new(() =>
        {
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
        var panel = parent.Column(Space.Near).Named("Chat");
        var scroll = panel.ScrollList();
        var row = panel.Row(Space.Tight).Named("Writing");
        var input = row.InputField("PARTY_CHAT_PLACEHOLDER", ChatFacade.LongestText);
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

    private static T Injected<T>(T template)
        where T : Component
    {
        template.Detached().SceneObject.Add<SmartInjectionRoot>();
        return template;
    }
}
