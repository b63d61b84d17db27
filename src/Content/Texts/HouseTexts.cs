namespace Content.Texts;

/// <summary>What the houses that are robbed ask of a crew and say to it.</summary>
internal sealed class HouseTexts : PhraseTable
{
    public HouseTexts()
    {
        Add(
            "MarketrowHeist",
            "The Norvane Trust|La Norvane Trust|Der Norvane Trust|El Norvane Trust|O Norvane Trust|Банк «Норвейн Траст»|诺维恩信托|ノーヴェイン信託|노베인 신탁"
        );
        Add(
            "MAP_MARKETROW",
            "Marketrow|Marketrow|Marketrow|Marketrow|Marketrow|Маркет-роу|市场街|マーケットロウ|마켓로우"
        );
        Add(
            "MODE_MARKETROW",
            "Open the vault, fill the van, and decide when it is enough.|Ouvrez le coffre, remplissez la camionnette et décidez quand cela suffit.|Öffne den Tresor, fülle den Transporter und entscheide, wann es reicht.|Abre la cámara, llena la furgoneta y decide cuándo basta.|Abra o cofre, encha a van e decida quando é o bastante.|Откройте хранилище, загрузите фургон и решите, когда хватит.|打开金库，装满货车，见好就收。|金庫を開け、バンを満たし、引き際を決めろ。|금고를 열고 밴을 채운 뒤, 언제 멈출지 정하세요."
        );

        Add(
            "OBJECTIVE_LOOK_ROUND",
            "Look round. Masks when you are ready|Repérez les lieux. Masques quand vous êtes prêts|Seht euch um. Masken auf, wenn ihr so weit seid|Echad un vistazo. Máscaras cuando estéis listos|Olhem em volta. Máscaras quando estiverem prontos|Осмотритесь. Маски — когда будете готовы|先四处看看，准备好就戴上面具|下見をしろ。準備ができたらマスクを|둘러보세요. 준비되면 마스크를 쓰세요"
        );
        Add(
            "OBJECTIVE_OPEN_VAULT",
            "Open the vault|Ouvrez le coffre-fort|Öffnet den Tresor|Abrid la cámara acorazada|Abram o cofre|Откройте хранилище|打开金库|金庫を開けろ|금고를 여세요"
        );
        Add(
            "OBJECTIVE_FILL_VAN",
            "Bring the money to the van|Portez l’argent à la camionnette|Bringt das Geld zum Transporter|Llevad el dinero a la furgoneta|Levem o dinheiro até a van|Отнесите деньги в фургон|把钱送到货车|金をバンへ運べ|돈을 밴으로 옮기세요"
        );
        Add(
            "OBJECTIVE_TELL_DRIVER",
            "Tell the driver, or stay for more|Prévenez le chauffeur, ou restez pour en prendre plus|Sagt dem Fahrer Bescheid, oder bleibt und holt mehr|Avisad al conductor, o quedaos a por más|Avisem o motorista, ou fiquem e peguem mais|Скажите водителю — или берите ещё|通知司机，或留下多拿点|運転手に伝えるか、残ってもっと奪え|운전사에게 알리거나, 남아서 더 챙기세요"
        );
        Add(
            "OBJECTIVE_LAST_CALL",
            "Last call: seconds until the van leaves|Dernier appel : la camionnette va partir|Letzter Aufruf: Der Transporter fährt gleich|Último aviso: la furgoneta se va|Última chamada: a van vai partir|Последний вызов: фургон уезжает|最后机会：货车即将离开|最終コール：バンがまもなく出る|마지막 기회: 밴이 곧 떠납니다"
        );

        Add(
            "INTERACT_DRIVER",
            "Telling him|Vous lui dites|Du sagst es ihm|Avisando|Avisando|Говорите|正在告知|伝えている|알리는 중"
        );
        Add(
            "INTERACT_DRIVER_BUTTON",
            "Tell the driver to go|Dire au chauffeur de partir|Dem Fahrer sagen, dass es losgeht|Decir al conductor que arranque|Dizer ao motorista para ir|Сказать водителю «поехали»|让司机出发|出発を伝える|출발하라고 말하기"
        );
        Add("INTERACT_FUSE", "Mending|Réparation|Du reparierst|Reparando|Consertando|Чините|正在修理|修理中|수리 중");
        Add(
            "INTERACT_FUSE_BUTTON",
            "Mend the fuse|Réparer le fusible|Die Sicherung flicken|Arreglar el fusible|Consertar o fusível|Починить предохранитель|修好保险丝|ヒューズを直す|퓨즈 수리하기"
        );
        Add("INTERACT_SWITCH", "Pulling|Vous tirez|Du ziehst|Tirando|Puxando|Тянете|正在拉动|引いている|당기는 중");
        Add(
            "INTERACT_SWITCH_BUTTON",
            "Pull the lever|Tirer le levier|Den Hebel ziehen|Tirar de la palanca|Puxar a alavanca|Потянуть рычаг|拉动拉杆|レバーを引く|레버 당기기"
        );
        Add(
            "READER_NEEDS_DAY_CARD",
            "Asks for the day card|Demande le badge du jour|Verlangt die Tageskarte|Pide la tarjeta del día|Pede o cartão do dia|Нужна дневная карта|需要当日门禁卡|当日のカードが必要だ|당일 카드가 필요합니다"
        );
        Add(
            "READER_NEEDS_MANAGER",
            "Asks for the manager’s card|Demande le badge du directeur|Verlangt die Karte des Direktors|Pide la tarjeta del director|Pede o cartão do gerente|Нужна карта управляющего|需要经理的门禁卡|支配人のカードが必要だ|지배인의 카드가 필요합니다"
        );
        Add(
            "ALERT_PEDAL",
            "Somebody has stepped on the alarm|Quelqu’un a déclenché l’alarme|Jemand hat den Alarm getreten|Alguien ha pisado la alarma|Alguém pisou no alarme|Кто-то нажал педаль тревоги|有人踩下了警报|誰かが警報を踏んだ|누군가 경보 페달을 밟았습니다"
        );
    }
}
