namespace Content.Texts;

internal sealed class GraphicsTexts : TextTable
{
    public GraphicsTexts()
    {
        Add(
            "FULL_SCREEN",
            "Full screen",
            "Plein écran",
            "Vollbild",
            "Pantalla completa",
            "Tela cheia",
            "Полный экран",
            "全屏",
            "フルスクリーン",
            "전체 화면"
        );
        Add(
            "FULL_SCREEN_NOTE",
            "F11 switches at any time",
            "F11 bascule à tout moment",
            "F11 schaltet jederzeit um",
            "F11 la cambia en cualquier momento",
            "F11 alterna a qualquer momento",
            "F11 переключает в любой момент",
            "可随时按 F11 切换",
            "F11でいつでも切り替えられます",
            "F11로 언제든 전환할 수 있습니다"
        );
        Add(
            "GRAPHICS_SETTING",
            "Quality",
            "Qualité",
            "Qualität",
            "Calidad",
            "Qualidade",
            "Качество",
            "画质",
            "画質",
            "품질"
        );
        Add(
            "GRAPHICS_SETTING_NOTE",
            "Shadows, and reflections in floors and wet streets",
            "Ombres, reflets des sols et des rues mouillées",
            "Schatten und Spiegelungen auf Böden und nassen Straßen",
            "Sombras y reflejos en suelos y calles mojadas",
            "Sombras e reflexos em pisos e ruas molhadas",
            "Тени и отражения на полах и мокрых улицах",
            "阴影以及地板和湿路面的反射",
            "影と、床や濡れた路面の反射",
            "그림자와 바닥, 젖은 거리의 반사"
        );
        Add(
            "FPS_LIMIT_SETTING",
            "Frame rate",
            "Images par seconde",
            "Bildrate",
            "Fotogramas por segundo",
            "Taxa de quadros",
            "Частота кадров",
            "帧率",
            "フレームレート",
            "프레임 속도"
        );
        Add(
            "FPS_LIMIT_SETTING_NOTE",
            "Lower it to keep a laptop cool and quiet",
            "Moins d’images gardent un portable frais et silencieux",
            "Weniger hält einen Laptop kühl und leise",
            "Con menos, el portátil no se calienta",
            "Reduza para manter o notebook frio e silencioso",
            "Чем ниже, тем тише и холоднее ноутбук",
            "调低可减少笔记本的发热和噪音",
            "下げるとノートPCの発熱と騒音を抑えられます",
            "낮추면 노트북의 발열과 소음이 줄어듭니다"
        );
        Add(
            "ANTI_ALIASING_SETTING",
            "Anti-aliasing",
            "Anticrénelage",
            "Kantenglättung",
            "Suavizado de bordes",
            "Antisserrilhamento",
            "Сглаживание",
            "抗锯齿",
            "アンチエイリアス",
            "안티앨리어싱"
        );
        Add(
            "ANTI_ALIASING_SETTING_NOTE",
            "Smoother edges, at some cost in speed",
            "Des contours plus lisses, au prix de quelques images",
            "Glattere Kanten, kostet etwas Leistung",
            "Bordes más suaves a costa de algo de rendimiento",
            "Bordas mais suaves, com algum custo de desempenho",
            "Края ровнее, но игра чуть медленнее",
            "边缘更平滑，但会消耗一些性能",
            "輪郭が滑らかになりますが、少し重くなります",
            "가장자리가 매끄러워지지만 성능이 조금 떨어집니다"
        );
        Add(
            "ANISOTROPIC_SETTING",
            "Anisotropic filtering",
            "Filtrage anisotrope",
            "Anisotrope Filterung",
            "Filtrado anisotrópico",
            "Filtragem anisotrópica",
            "Анизотропная фильтрация",
            "各向异性过滤",
            "異方性フィルタリング",
            "이방성 필터링"
        );
        Add(
            "ANISOTROPIC_SETTING_NOTE",
            "Keeps distant floors and walls sharp",
            "Garde nets les sols et les murs lointains",
            "Hält entfernte Böden und Wände scharf",
            "Mantiene nítidos los suelos y muros lejanos",
            "Mantém nítidos pisos e paredes distantes",
            "Полы и стены вдали остаются чёткими",
            "让远处的地面和墙壁保持清晰",
            "遠くの床や壁をくっきり表示します",
            "멀리 있는 바닥과 벽을 선명하게 유지합니다"
        );
        Add(
            "RAGDOLL_SETTING",
            "Ragdolls",
            "Physique des corps",
            "Ragdoll-Physik",
            "Física de cuerpos",
            "Física dos corpos",
            "Физика тел",
            "布娃娃效果",
            "ラグドール",
            "래그돌"
        );
        Add(
            "RAGDOLL_SETTING_NOTE",
            "Bodies fall the way they were hit",
            "Les corps tombent selon l’impact",
            "Körper fallen so, wie sie getroffen wurden",
            "Los cuerpos caen según el impacto",
            "Os corpos caem conforme o impacto",
            "Тела падают в зависимости от попадания",
            "角色会按受击方向倒下",
            "撃たれ方に応じて体が倒れます",
            "맞은 방향에 따라 몸이 쓰러집니다"
        );
        Add(
            "PARTICLE_SETTING",
            "Particles",
            "Particules",
            "Partikel",
            "Partículas",
            "Partículas",
            "Частицы",
            "粒子效果",
            "パーティクル",
            "파티클"
        );
        Add(
            "PARTICLE_SETTING_NOTE",
            "Sparks, dust and smoke during a heist",
            "Étincelles, poussière et fumée pendant un braquage",
            "Funken, Staub und Rauch beim Überfall",
            "Chispas, polvo y humo durante un golpe",
            "Faíscas, poeira e fumaça durante um assalto",
            "Искры, пыль и дым во время ограбления",
            "劫案中的火花、尘土和烟雾",
            "強盗中の火花、ほこり、煙",
            "강도 중의 불꽃, 먼지, 연기"
        );
        Add(
            "VERTICAL_FIELD_OF_VIEW",
            "Vertical field of view",
            "Champ de vision vertical",
            "Vertikales Sichtfeld",
            "Campo de visión vertical",
            "Campo de visão vertical",
            "Угол обзора по вертикали",
            "垂直视野",
            "垂直視野角",
            "수직 시야각"
        );
        Add(
            "VERTICAL_FIELD_OF_VIEW_NOTE",
            "Wider shows more and makes things smaller",
            "Plus il est large, plus on en voit, en plus petit",
            "Weiter zeigt mehr und macht alles kleiner",
            "Cuanto más amplio, más ves y más pequeño",
            "Mais amplo mostra mais e deixa tudo menor",
            "Чем шире, тем больше видно и тем мельче предметы",
            "越宽看到的越多，物体也越小",
            "広いほど多く見え、物は小さくなります",
            "넓을수록 더 많이 보이고 사물은 작아집니다"
        );
        Add("None", "None", "Aucun", "Keine", "Ninguno", "Nenhum", "Нет", "无", "なし", "없음");
        Add("Low", "Low", "Faible", "Niedrig", "Baja", "Baixa", "Низкое", "低", "低", "낮음");
        Add("Medium", "Medium", "Moyenne", "Mittel", "Media", "Média", "Среднее", "中", "中", "중간");
        Add("High", "High", "Élevée", "Hoch", "Alta", "Alta", "Высокое", "高", "高", "높음");
        Add("Off", "Off", "Désactivé", "Aus", "No", "Desligado", "Выкл.", "关", "オフ", "끄기");
        Same("Times2", "2×");
        Same("Times4", "4×");
        Same("FPS30", "30");
        Same("FPS45", "45");
        Same("FPS60", "60");
        Same("FPS90", "90");
        Add(
            "FPSDisplay",
            "Display",
            "Écran",
            "Monitor",
            "Pantalla",
            "Monitor",
            "Монитор",
            "同步显示器",
            "モニター同期",
            "모니터"
        );
        Add(
            "FPSUnlimited",
            "Unlimited",
            "Illimité",
            "Unbegrenzt",
            "Sin límite",
            "Ilimitado",
            "Без лимита",
            "无限制",
            "無制限",
            "무제한"
        );
        Add(
            "LOW_END_DEVICE_TITLE",
            "Little graphics memory",
            "Peu de mémoire graphique",
            "Wenig Grafikspeicher",
            "Poca memoria gráfica",
            "Pouca memória de vídeo",
            "Мало видеопамяти",
            "显存较少",
            "ビデオメモリ不足",
            "그래픽 메모리 부족"
        );
        Add(
            "LOW_END_DEVICE_DESCRIPTION",
            "The game may stutter at this quality on your graphics card. Which quality would you like?",
            "Avec votre carte graphique, le jeu risque de saccader à cette qualité. Laquelle voulez-vous ?",
            "Mit deiner Grafikkarte kann das Spiel bei dieser Qualität ruckeln. Welche Qualität möchtest du?",
            "Con tu tarjeta gráfica, el juego puede ir a tirones con esta calidad. ¿Cuál prefieres?",
            "Com a sua placa de vídeo, o jogo pode engasgar nesta qualidade. Qual você prefere?",
            "С вашей видеокартой игра может тормозить при таком качестве. Какое качество выбрать?",
            "你的显卡在此画质下可能会卡顿。要使用哪种画质？",
            "お使いのグラフィックカードでは、この画質だと動作が重くなることがあります。どの画質にしますか？",
            "현재 그래픽 카드에서는 이 품질로 게임이 끊길 수 있습니다. 어떤 품질을 사용할까요?"
        );
    }
}
