namespace Content.Texts;

/// <summary>What the newcomer is asked and taught at Lantern Loans. A card shows its keys beside its line.</summary>
internal sealed class TutorialTexts : PhraseTable
{
    public TutorialTexts()
    {
        Add(
            "OBJECTIVE_TAKE_KEYCARD",
            "Take the keycard|Prenez le badge|Nimm die Schlüsselkarte|Coge la tarjeta|Pegue o cartão|Возьмите ключ-карту|拿走门禁卡|カードキーを取れ|키카드를 챙기세요"
        );
        Add(
            "OBJECTIVE_SET_DRILL",
            "Set the drill|Posez la perceuse|Setz den Bohrer an|Coloca el taladro|Instale a furadeira|Установите дрель|安装钻机|ドリルを設置しろ|드릴을 설치하세요"
        );
        Add(
            "OBJECTIVE_OPEN_STRONGROOM",
            "Keep the drill running|Faites tourner la perceuse|Halt den Bohrer am Laufen|Mantén el taladro en marcha|Mantenha a furadeira ligada|Следите за дрелью|别让钻机停下|ドリルを止めるな|드릴을 계속 돌리세요"
        );
        Add(
            "OBJECTIVE_TAKE_CASH",
            "Take the $60,000|Prenez les 60\u00A0000\u00A0$|Nimm die 60.000\u00A0$|Coge los 60.000\u00A0$|Pegue os $60.000|Заберите 60\u00A0000\u00A0$|拿走六万现金|6万ドルを奪え|6만 달러를 챙기세요"
        );
        Add(
            "OBJECTIVE_REACH_BACK_ROOMS",
            "Take the staff door in the shop|Prenez la porte de service|Nimm die Personaltür im Laden|Ve por la puerta de servicio|Use a porta de serviço da loja|Бегите к служебной двери|走店里的员工通道|店の従業員用ドアへ向かえ|가게의 직원용 문으로 가세요"
        );
        Add(
            "OBJECTIVE_BRING_TO_VAN",
            "Bring the cash to the van|Portez l’argent à la camionnette|Bring das Geld zum Transporter|Lleva el dinero a la furgoneta|Leve o dinheiro até a van|Отнесите деньги в фургон|把钱送到货车|キャッシュをバンへ運べ|현금을 밴으로 가져가세요"
        );
        Add(
            "OBJECTIVE_DRIVE_OFF",
            "See the van off|Regardez partir la camionnette|Sieh dem Transporter nach|Mira cómo se va la furgoneta|Veja a van partir|Проводите фургон взглядом|目送货车离开|バンを見送れ|밴을 배웅하세요"
        );
        Add("CONTROL_MOUSE", "Mouse|Souris|Maus|Ratón|Mouse|Мышь|鼠标|マウス|마우스");
        Add(
            "HINT_MOVE_AND_LOOK",
            "Walk, and look around. The marker shows the way.|Marchez et regardez autour de vous. Le repère indique le chemin.|Geh los und sieh dich um. Die Markierung zeigt den Weg.|Camina y mira a tu alrededor. El marcador indica el camino.|Ande e olhe em volta. O marcador mostra o caminho.|Идите и осматривайтесь. Метка укажет путь.|移动并环顾四周，标记会指引方向。|歩いて周りを見よう。マーカーが道を示す。|걸으면서 주위를 둘러보세요. 표식이 길을 알려 줍니다."
        );
        Add(
            "OBJECTIVE_GO_BEHIND_CURTAIN",
            "Slip behind the curtain|Glissez-vous derrière le rideau|Schlüpf hinter den Vorhang|Escóndete tras la cortina|Vá para trás da cortina|Спрячьтесь за занавеской|躲到帘子后面|カーテンの裏に隠れろ|커튼 뒤로 들어가세요"
        );
        Add(
            "HINT_CURTAIN",
            "Nobody minds a customer. For the mask, go where nobody looks.|Un client ne gêne personne. Pour le masque, allez à l’abri des regards.|Ein Kunde stört niemanden. Für die Maske geh dorthin, wo keiner hinsieht.|Nadie se fija en un cliente. Para la máscara, ve donde nadie mire.|Ninguém repara num cliente. Para a máscara, vá aonde ninguém olha.|На клиента никто не смотрит. Маску надевайте там, где вас не видят.|没人在意顾客。要戴面具，先去没人看见的地方。|客は怪しまれない。マスクは誰も見ていない所で着けよう。|손님은 아무도 신경 쓰지 않습니다. 마스크는 보는 사람이 없는 곳에서 쓰세요."
        );
        Add(
            "HINT_MASK",
            "Hold to put your mask on.|Maintenez pour mettre votre masque.|Gedrückt halten, um die Maske aufzusetzen.|Mantén para ponerte la máscara.|Segure para colocar a máscara.|Удерживайте, чтобы надеть маску.|长按戴上面具。|長押しでマスクを着けよう。|길게 눌러 마스크를 쓰세요."
        );
        Add(
            "HINT_TIE",
            "Tie him up from behind. If he calls the police, aim at him until he lies down.|Ligotez-le par-derrière. S’il appelle la police, visez-le jusqu’à ce qu’il se couche.|Fessle ihn von hinten. Ruft er die Polizei, ziel auf ihn, bis er sich hinlegt.|Átalo por la espalda. Si llama a la policía, apúntale hasta que se tumbe.|Amarre-o por trás. Se ele chamar a polícia, mire nele até que se deite.|Свяжите его со спины. Если он звонит в полицию, цельтесь в него, пока не ляжет.|从背后捆住他。他若报警，就用枪指着他，直到他趴下。|背後から縛ろう。通報し始めたら、伏せるまで銃を向けよう。|뒤에서 묶으세요. 경찰에 신고하면 엎드릴 때까지 총을 겨누세요."
        );
        Add(
            "HINT_REPORT",
            "Somebody is calling the police! Keep your gun on him.|Quelqu’un appelle la police ! Gardez-le en joue.|Jemand ruft die Polizei! Halt die Waffe auf ihn.|¡Alguien llama a la policía! No dejes de apuntarle.|Alguém está chamando a polícia! Mantenha a mira nele.|Кто-то звонит в полицию! Держите его на прицеле.|有人正在报警！一直用枪指着他。|誰かが通報している！銃を向け続けよう。|누군가 경찰에 신고합니다! 계속 총을 겨누세요."
        );
        Add(
            "HINT_CAMERA",
            "A camera has seen you! Shoot it before it alerts the police.|Une caméra vous a vu ! Tirez dessus avant qu’elle n’alerte la police.|Eine Kamera hat dich gesehen! Schieß auf sie, bevor sie die Polizei alarmiert.|¡Te ha visto una cámara! Dispárale antes de que avise a la policía.|Uma câmera viu você! Atire nela antes que ela avise a polícia.|Вас заметила камера! Разбейте её выстрелом, пока она не вызвала полицию.|监控发现了你！在它报警之前把它打掉。|カメラに見つかった！通報される前に撃って壊そう。|카메라에 들켰습니다! 경찰에 알리기 전에 쏴서 부수세요."
        );
        Add(
            "HINT_CROUCH",
            "Crouch to stay low and quiet.|Accroupissez-vous pour rester discret.|Duck dich, dann bist du klein und leise.|Agáchate para pasar desapercibido.|Agache-se para não chamar atenção.|Пригнитесь, чтобы двигаться тихо и незаметно.|蹲下可以压低身形、放轻脚步。|しゃがめば低く静かに動ける。|앉으면 낮고 조용하게 움직입니다."
        );
        Add(
            "HINT_INTERACT",
            "The keycard lies on the counter. Look at it, and hold until the ring is full.|Le badge est sur le comptoir. Regardez-le et maintenez jusqu’à remplir l’anneau.|Die Karte liegt auf dem Tresen. Sieh sie an und halte die Taste, bis der Ring voll ist.|La tarjeta está en el mostrador. Mírala y mantén hasta llenar el anillo.|O cartão está no balcão. Olhe para ele e segure até o anel se completar.|Карта лежит на прилавке. Посмотрите на неё и удерживайте, пока круг не заполнится.|门禁卡在柜台上。对准它，长按至圆环填满。|カードキーはカウンターの上だ。見ながら、リングが満ちるまで長押し。|키카드는 카운터 위에 있습니다. 바라보며 원이 찰 때까지 길게 누르세요."
        );
        Add(
            "HINT_LOCKS",
            "The card opens the door quietly. A bullet in the lock would do too.|Le badge ouvre sans bruit. Une balle dans la serrure marche aussi.|Die Karte öffnet leise. Eine Kugel ins Schloss täte es auch.|La tarjeta abre sin ruido. Una bala en la cerradura también sirve.|O cartão abre sem barulho. Uma bala na fechadura também serve.|Карта откроет дверь тихо. Пуля в замок тоже сгодится.|门禁卡能悄悄开门，朝锁开一枪也行。|カードなら静かに開く。錠を撃ってもいい。|카드는 문을 조용히 엽니다. 자물쇠를 쏴도 됩니다."
        );
        Add(
            "HINT_CUT",
            "There is $60,000 behind that door. Your cut is $3,000.|Il y a 60\u00A0000\u00A0$ derrière cette porte. Votre part : 3\u00A0000\u00A0$.|Hinter der Tür liegen 60.000\u00A0$. Dein Anteil: 3.000\u00A0$.|Tras esa puerta hay 60.000\u00A0$. Tu parte son 3.000\u00A0$.|Há $60.000 atrás dessa porta. Sua parte é $3.000.|За этой дверью 60\u00A0000\u00A0$. Ваша доля — 3000\u00A0$.|门后有六万现金，你的分成是三千。|扉の向こうに6万ドル。取り分は3000ドルだ。|저 문 뒤에 6만 달러가 있습니다. 내 몫은 3천 달러입니다."
        );
        Add(
            "HINT_AIM",
            "Aim while you wait. A shot tells everybody that you are here.|Exercez-vous à viser en attendant. Un coup de feu vous trahirait.|Übe solange das Zielen. Ein Schuss verrät allen, dass du hier bist.|Practica la puntería mientras esperas. Un disparo te delataría.|Treine a mira enquanto espera. Um tiro entregaria você.|Пока ждёте, потренируйтесь целиться. Выстрел выдаст вас всем.|等待时练练瞄准。枪声会让所有人知道你在这里。|待つ間に照準の練習を。銃声で全員に気づかれる。|기다리는 동안 조준을 연습하세요. 총소리는 모두에게 들립니다."
        );
        Add(
            "HINT_RELOAD",
            "Reload before you have to.|Rechargez avant d’y être obligé.|Lade nach, bevor du es musst.|Recarga antes de que haga falta.|Recarregue antes de precisar.|Перезаряжайтесь заранее.|别等打空了才换弹。|弾が切れる前にリロードしよう。|탄이 떨어지기 전에 재장전하세요."
        );
        Add(
            "HINT_HACK",
            "Hack the computer on the desk, and the camera at the back sees nothing.|Piratez l’ordinateur du bureau et la caméra du fond ne verra rien.|Hack den Computer auf dem Schreibtisch, dann sieht die Kamera hinten nichts.|Hackea el ordenador de la mesa y la cámara del fondo no verá nada.|Hackeie o computador da mesa e a câmera dos fundos não verá nada.|Взломайте компьютер на столе, и задняя камера ослепнет.|入侵桌上的电脑，后面的摄像头就看不见了。|机のパソコンをハックすれば、奥のカメラは何も見えない。|책상 컴퓨터를 해킹하면 뒤쪽 카메라가 아무것도 못 봅니다."
        );
        Add(
            "HINT_JAM",
            "Drills jam. When it turns red, hold to fix it.|Une perceuse, ça s’enraye. Si elle vire au rouge, maintenez pour la réparer.|Bohrer klemmen. Wird er rot, halte die Taste, um ihn zu reparieren.|Los taladros se atascan. Si se pone rojo, mantén para repararlo.|Furadeiras emperram. Se ficar vermelha, segure para consertar.|Дрель может заклинить. Покраснеет — удерживайте, чтобы починить.|钻机会卡住。变红时长按修理。|ドリルは故障する。赤くなったら長押しで修理。|드릴은 고장 납니다. 빨갛게 되면 길게 눌러 고치세요."
        );
        Add(
            "HINT_WEIGHT",
            "The fuller your bag, the slower you are.|Plus le sac est plein, plus vous êtes lent.|Je voller die Tasche, desto langsamer bist du.|Cuanto más llena la bolsa, más lento vas.|Quanto mais cheia a bolsa, mais lento você fica.|Чем полнее сумка, тем медленнее вы идёте.|袋子越满，跑得越慢。|バッグが重いほど足は遅くなる。|가방이 찰수록 느려집니다."
        );
        Add(
            "HINT_BONUS",
            "Jewels in the back rooms pay extra.|Les bijoux de l’arrière-boutique rapportent un bonus.|Schmuck in den Hinterzimmern bringt extra Geld.|Las joyas de la trastienda dan dinero extra.|As joias dos fundos rendem um extra.|За украшения из подсобок заплатят сверху.|后屋里的珠宝能多赚一笔。|奥の部屋の宝石は追加報酬になる。|뒷방의 보석은 추가 보수가 됩니다."
        );
        Add(
            "HINT_COVER",
            "Police! Keep to cover, aim and fire.|La police ! Restez à couvert, visez et tirez.|Polizei! Bleib in Deckung, ziele und schieß.|¡La policía! Ponte a cubierto, apunta y dispara.|Polícia! Proteja-se, mire e atire.|Полиция! Держитесь укрытий, цельтесь и стреляйте.|警察来了！找好掩体，瞄准开火。|警察だ！物陰から狙って撃て。|경찰입니다! 엄폐한 채 조준하고 쏘세요."
        );
        Add(
            "HINT_ALARM",
            "Run! Sprint, and they’ll find nobody here.|Courez ! Sprintez, et ils ne trouveront personne.|Lauf! Wer sprintet, ist weg, bevor sie da sind.|¡Corre! Esprinta y no encontrarán a nadie.|Depressa! Corra e não acharão ninguém aqui.|Бегите! Рывок — и они никого не застанут.|快跑！冲刺离开，让他们扑个空。|走れ！ダッシュで逃げ切れ。|뛰세요! 질주하면 아무도 못 찾습니다."
        );
    }
}
