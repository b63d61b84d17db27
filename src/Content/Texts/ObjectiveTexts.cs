namespace Content.Texts;

/// <summary>What the levels ask of the crew.</summary>
internal sealed class ObjectiveTexts : TextTable
{
    public ObjectiveTexts()
    {
        Add(
            "OBJECTIVE_LOOK_AT_STRONGROOM",
            "Look at the strongroom",
            "Repérez la chambre forte",
            "Sieh dir den Tresorraum an",
            "Echa un vistazo a la cámara acorazada",
            "Dê uma olhada na caixa-forte",
            "Присмотритесь к хранилищу",
            "观察金库",
            "金庫室を下見しろ",
            "금고실을 살펴보세요"
        );
        Add(
            "OBJECTIVE_PUT_ON_MASK",
            "Put on your mask, unseen",
            "Mettez votre masque sans être vu",
            "Setz ungesehen deine Maske auf",
            "Ponte la máscara sin que te vean",
            "Coloque a máscara sem ser visto",
            "Наденьте маску, пока никто не видит",
            "趁没人看见戴上面具",
            "見られずにマスクを着けろ",
            "들키지 않게 마스크를 쓰세요"
        );
        Add(
            "OBJECTIVE_TIE_UP_BROKER",
            "Tie up the pawnbroker",
            "Ligotez le prêteur",
            "Fessle den Pfandleiher",
            "Ata al prestamista",
            "Amarre o penhorista",
            "Свяжите ростовщика",
            "捆住当铺老板",
            "質屋の主人を縛れ",
            "전당포 주인을 묶으세요"
        );
        Add(
            "OBJECTIVE_GET_BEHIND_COUNTER",
            "Get behind the counter",
            "Passez derrière le comptoir",
            "Geh hinter den Tresen",
            "Pasa detrás del mostrador",
            "Vá para trás do balcão",
            "Зайдите за прилавок",
            "绕到柜台后面",
            "カウンターの裏へ回れ",
            "카운터 뒤로 가세요"
        );
        Add(
            "OBJECTIVE_OPEN_OFFICE",
            "Open the office",
            "Ouvrez le bureau",
            "Öffne das Büro",
            "Abre la oficina",
            "Abra o escritório",
            "Откройте кабинет",
            "打开办公室",
            "事務所を開けろ",
            "사무실을 여세요"
        );
        Add(
            "OBJECTIVE_OPEN_YARD",
            "Leave by the back door",
            "Sortez par l’arrière",
            "Nimm die Hintertür",
            "Sal por la puerta trasera",
            "Saia pela porta dos fundos",
            "Уходите через чёрный ход",
            "从后门离开",
            "裏口から出ろ",
            "뒷문으로 나가세요"
        );
        Add(
            "OBJECTIVE_CLEAR_YARD",
            "Clear the yard",
            "Nettoyez la cour",
            "Räum den Hof",
            "Despeja el patio",
            "Limpe o pátio",
            "Зачистите двор",
            "肃清后院",
            "裏庭を制圧しろ",
            "뒷마당을 정리하세요"
        );
        Add(
            "OBJECTIVE_STEAL_CASH",
            "Take cash from their safe",
            "Prenez l’argent de leur coffre",
            "Hol Geld aus ihrem Tresor",
            "Coge dinero de su caja fuerte",
            "Pegue dinheiro do cofre deles",
            "Заберите деньги из их сейфа",
            "去对方的保险箱拿钱",
            "敵の金庫からキャッシュを奪え",
            "상대 금고에서 돈을 빼내세요"
        );
        Add(
            "OBJECTIVE_DELIVER_CASH",
            "Bring the cash to your safe",
            "Apportez l’argent à votre coffre",
            "Bring das Geld zu eurem Tresor",
            "Lleva el dinero a vuestra caja fuerte",
            "Leve o dinheiro ao seu cofre",
            "Отнесите деньги в свой сейф",
            "把钱带回自己的保险箱",
            "キャッシュを自分の金庫へ運べ",
            "돈을 우리 금고로 가져가세요"
        );
    }
}
